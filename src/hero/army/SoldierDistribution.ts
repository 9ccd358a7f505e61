import { EventName } from '#core/bus/EventName';
import type { Group } from '#engine/layout/Group';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { PLACES } from '../own/HeroBattleInfoVo';
import { HeroManager } from '../own/HeroManager';
import type { ArmySource, SoldierShare } from './ArmySource';
import type { SoldierRow } from './SoldierRow';

const Distributed = { SENT: 0, UNCHANGED: 1 } as const;

const sharesOf = (rows: readonly SoldierRow[]): SoldierShare[] =>
  rows.flatMap(({ heroVo, soldierCount }) => (heroVo ? { heroId: heroVo.heroId, soldierCount } : []));

/** The page on which the player shares out an army's soldiers. The server gets the plan when it is saved. */
export abstract class SoldierDistribution extends BaseContainer {
  gRowGroup: Group;
  gBtnHide: SimpleButton;
  readonly rows: readonly SoldierRow[];

  constructor(
    private readonly source: ArmySource,
    Row: new () => SoldierRow,
  ) {
    super('skins.mapEmbattleDistributeSoldierView');
    this.rows = PLACES.map(() => this.gRowGroup.addChild(new Row()));
    this.onTap(this.gBtnHide, () => this.appDispatcher(EventName.HIDE_MAP_EMBATTLE_DISTRIBUTE_SOLDIER_VIEW));
  }

  get shares(): SoldierShare[] {
    return sharesOf(this.rows);
  }

  override active(): void {
    super.active();
    this.listen(EventName.DISTRIBUTE_SOLDIER_UPDATE, this.announce);
  }

  /** Starts a new plan with the troops that the heroes have now. */
  updateView(embattleId: number): void {
    const places = this.source.teamOf(embattleId)?.heroList ?? [];
    this.rows.forEach((row, index) => {
      row.setData(HeroManager.getInstance().getOneHeroInfoMsg(places[index]?.heroId ?? 0));
      row.place = PLACES[index];
    });
    this.recount();
  }

  /** Counts the barracks' soldiers again, and keeps the plan. */
  recount(): void {
    this.source.freeSoldiers.resetTempCampSoldierCount();
    this.announce();
  }

  /** Sends the plan, and returns one of `Distributed`. */
  saveDistributeSoldier(): number {
    // Heroes who return soldiers come first, since the others may need these soldiers.
    const giving = this.rows.filter(({ freed }) => freed > 0);
    const list = sharesOf([...giving, ...this.rows.filter(({ freed }) => freed < 0)]);
    if (!list.length) return Distributed.UNCHANGED;
    this.source.saveSoldiers(list);
    return Distributed.SENT;
  }

  private announce(): void {
    this.appDispatcher(EventName.TEMP_HERO_SOLDIER_INFO_UPDATE, this.shares);
    const changes = [0, 0, 0];
    for (const { armType, freed } of this.rows) if (armType) changes[armType - 1] += freed;
    this.source.freeSoldiers.updateTempCampSoldier(changes);
  }
}
