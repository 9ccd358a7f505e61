import { EventName } from '#core/bus/EventName';
import { type Attempt, attemptFreely } from '#core/wire/Attempt';
import type { Group } from '#engine/layout/Group';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { PLACES } from '../own/HeroBattleInfoVo';
import { HeroManager } from '../own/HeroManager';
import type { HeroVo } from '../own/HeroVo';
import { type ArmySource, type SoldierShare, troopsOf } from './ArmySource';
import type { SoldierRow } from './SoldierRow';

const Distributed = { SENT: 0, UNCHANGED: 1 } as const;

const sharesOf = (rows: readonly SoldierRow[]): SoldierShare[] =>
  rows.flatMap(({ heroVo, soldierCount }) => (heroVo ? { heroId: heroVo.heroId, soldierCount } : []));

/** The page on which the player shares out an army's soldiers. The server gets the plan when it is saved. */
export abstract class SoldierDistribution extends BaseContainer {
  gRowGroup: Group;
  gBtnHide: SimpleButton;
  readonly rows: readonly SoldierRow[];
  private armyId = 0;
  /** What was last saved for each hero. The server may not have answered yet. */
  private readonly saves = new Map<number, { readonly soldierCount: number; readonly order: Attempt<unknown> }>();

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

  /** Shows the army's heroes with their soldiers. What the player has changed since the last save stays. */
  updateView(embattleId: number): void {
    const places = this.source.teamOf(embattleId)?.heroList ?? [];
    this.armyId = embattleId;
    this.rows.forEach((row, index) => {
      const hero = HeroManager.getInstance().getOneHeroInfoMsg(places[index]?.heroId ?? 0);
      row.setData(hero, hero ? this.savedCountOf(hero) : 0);
      row.place = PLACES[index];
    });
    this.recount();
  }

  /** Forgets what the player has changed. Call this after a top-up, which may have used the soldiers of his plan. */
  startAnew(): void {
    for (const row of this.rows) row.setData(null, 0);
    this.updateView(this.armyId);
  }

  /** Counts the barracks' soldiers again, and keeps the plan. */
  recount(): void {
    this.source.freeSoldiers.resetTempCampSoldierCount();
    this.announce();
  }

  /** Sends the plan, and returns one of `Distributed`. */
  saveDistributeSoldier(): number {
    // Heroes who return soldiers come first, since the others may need these soldiers.
    const changed = this.rows.filter(({ isChanged }) => isChanged);
    const isGiving = ({ soldierCount, savedCount }: SoldierRow) => soldierCount < savedCount;
    const list = sharesOf([...changed.filter(isGiving), ...changed.filter((row) => !isGiving(row))]);
    if (!list.length) return Distributed.UNCHANGED;
    const order = attemptFreely(() => this.source.saveSoldiers(list));
    for (const row of changed) row.savedCount = row.soldierCount;
    for (const { heroId, soldierCount } of list) this.saves.set(heroId, { soldierCount, order });
    const refresh = () => {
      if (this.stage) this.updateView(this.armyId);
    };
    order.until(EventName.DISTRIBUTE_SOLDIER_TO_HERO_UPDATE).done(refresh).failed(refresh);
    return Distributed.SENT;
  }

  private savedCountOf(hero: HeroVo): number {
    const last = this.saves.get(hero.heroId);
    return last?.order.isWaiting ? last.soldierCount : troopsOf(hero, this.source.troopsType);
  }

  private announce(): void {
    this.appDispatcher(EventName.TEMP_HERO_SOLDIER_INFO_UPDATE, this.shares);
    const changes = [0, 0, 0];
    for (const { armType, freed } of this.rows) if (armType) changes[armType - 1] += freed;
    this.source.freeSoldiers.updateTempCampSoldier(changes);
  }
}
