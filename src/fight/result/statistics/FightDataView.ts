import { Clock } from '#engine/time/Clock';
import { BaseContainer } from '#ui/base/BaseContainer';
import { FightAttrActionVo } from '../../data/actionVos';
import type { FightProcessVo } from '../../data/FightProcessVo';
import type { FightVo } from '../../data/FightVo';
import { DataColor, FightDataItem, type FightDataVo } from './FightDataItem';

const PLACES = 3;
const TOP = 30;
const ROW_PITCH = 38;
const MARGIN = 6;
const REFRESH_TIME = 200;

/** Damage that hasn't been shown yet. */
interface Blow {
  readonly process: FightProcessVo;
  readonly action: FightAttrActionVo;
  readonly dealer: FightDataVo;
  readonly damage: number;
}

interface Column {
  records: FightDataVo[];
  readonly items: readonly FightDataItem[];
}

/**
 * The heroes of each side who have dealt the most damage so far. The server's totals aren't used, since they would
 * reveal the result.
 */
export class FightDataView extends BaseContainer {
  private readonly columns = [this.addColumn(true), this.addColumn(false)];
  private blows: Blow[] = [];
  private timer = 0;

  constructor() {
    super('skins.fightDataView');
    this.touchEnabled = false;
    this.touchChildren = false;
    // The view stays hidden until the first blow.
    this.visible = false;
  }

  initData(fight: FightVo): void {
    const records = new Map<number, FightDataVo>();
    const [left, right] = this.columns;
    for (const [column, units, bgColor] of [
      [left, fight.attHeroList, DataColor.BLUE],
      [right, fight.defHeroList, DataColor.RED],
    ] as const) {
      column.records = units.map(({ id, tid }) => {
        const record = { bgColor, tId: tid, value: 0 };
        records.set(id, record);
        return record;
      });
    }
    this.blows = blowsOf(fight, records);
    this.timer = Clock.getInstance().setInterval(this.follow, this, REFRESH_TIME);
  }

  reset(): void {
    Clock.getInstance().clearTimeout(this.timer);
    for (const { items } of this.columns) for (const item of items) item.setMaxValue(0);
    this.visible = false;
    this.blows = [];
  }

  private addColumn(isLeft: boolean): Column {
    const items = Array.from({ length: PLACES }, (_, place) => {
      const item = this.addChild(new FightDataItem());
      const inset = MARGIN + item.pivot.x;
      item.position.set(isLeft ? inset : this.width - inset, TOP + place * ROW_PITCH + item.pivot.y);
      return item;
    });
    return { records: [], items };
  }

  /**
   * Adds the damage that has been shown. Playing removes actions from the fight, so those that are no longer there have
   * been shown.
   */
  private follow(): void {
    const { blows } = this;
    const next = blows.findIndex(({ process, action }) => process.actions.includes(action));
    const played = blows.splice(0, next < 0 ? blows.length : next);
    if (!played.length) return;
    for (const { dealer, damage } of played) dealer.value += damage;
    for (const { records } of this.columns) records.sort((a, b) => b.value - a.value);
    const most = Math.max(...this.columns.map(({ records }) => records[0]?.value ?? 0));
    for (const { records, items } of this.columns) {
      items.forEach((item, place) => {
        item.visible = place < records.length;
        if (!item.visible) return;
        item.setData(records[place]);
        item.setMaxValue(most, true);
      });
    }
    this.visible = true;
  }
}

/** The fight's damage, in the order in which it is played. */
function blowsOf(fight: FightVo, records: ReadonlyMap<number, FightDataVo>): Blow[] {
  return [...fight.process].reverse().flatMap((process) =>
    process.actions.flatMap((action) => {
      if (!(action instanceof FightAttrActionVo)) return [];
      const dealer = records.get(action.actorId);
      // Damage that is passed on within a side doesn't count for anybody.
      if (!dealer || dealer.bgColor === records.get(action.heroId)?.bgColor) return [];
      const losses = action.attrVoArray.filter((attr) => attr.isReduceHpType || attr.isReduceHpTempType);
      const damage = losses.reduce((sum, { attrChangeVal }) => sum - attrChangeVal, 0);
      return damage ? [{ process, action, dealer, damage }] : [];
    }),
  );
}
