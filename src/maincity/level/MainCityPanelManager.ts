import { MoneyId } from '#core/money/MoneyId';
import { Manager } from '#core/state/Manager';
import { PropVo } from '#items/prop/PropVo';
import { MainCityInfoVo } from './MainCityInfoVo';
import type { M_MAIN_CITY_PANEL } from './messages';

interface MainCityAward {
  readonly tid: number;
  readonly num: number;
}

export interface CityLevelRow {
  /** The awards for reaching the level, by their place in the window. */
  readonly award_level?: Readonly<Record<number, MainCityAward>>;
  /** How much other players can plunder. */
  readonly rob: number;
}

/** Keeps the record of the player's city, and the table of its levels. */
export class MainCityPanelManager extends Manager {
  static readonly MAIN_CITY_UPGRADE_SHOW_STATE_CHANGE = 'MAIN_CITY_UPGRADE_SHOW_STATE_CHANGE';

  /** This object is never replaced, not even when another player logs in. */
  readonly mainCityInfoVo = new MainCityInfoVo();
  /** Whether a level-up waits for its window. */
  gIsUpgrade = false;
  /** The last result of `getAward`. */
  gAward: readonly PropVo[] = [];
  private gMainCityUpgradeIsShow = false;
  private levels: Readonly<Record<number, CityLevelRow | undefined>> = this.kept({});

  get gMainCityLevel(): number {
    return this.mainCityInfoVo.mainCityLevel;
  }

  /** Whether the level-up window is open. Offers that open by themselves wait until it is closed. */
  get mainCityUpgradeIsShow(): boolean {
    return this.gMainCityUpgradeIsShow;
  }

  set mainCityUpgradeIsShow(value: boolean) {
    if (value === this.gMainCityUpgradeIsShow) return;
    this.gMainCityUpgradeIsShow = value;
    this.dispatchEventWith(MainCityPanelManager.MAIN_CITY_UPGRADE_SHOW_STATE_CHANGE);
  }

  setMainCityInfo(message: M_MAIN_CITY_PANEL): void {
    this.mainCityInfoVo.setData(message);
  }

  parseAward(table: Readonly<Record<number, CityLevelRow>>): void {
    this.levels = table;
  }

  getPillageLimitByLevel(level: number): number | null {
    return this.levels[level]?.rob ?? null;
  }

  /** The awards of all levels above `fromLevel` up to `toLevel`, added up. */
  getAward(fromLevel: number, toLevel: number): readonly PropVo[] {
    const items = new Map<number, PropVo>();
    for (let level = fromLevel + 1; level <= toLevel; level++) {
      for (const [place, { tid, num }] of Object.entries(this.levels[level]?.award_level ?? {})) {
        const item = items.get(tid) ?? Object.assign(new PropVo(), { id: tid, tid, sortByOther: Number(place) });
        item.count += num;
        items.set(tid, item);
      }
    }
    this.gAward = [...items.values()].sort((a, b) => a.sortByOther - b.sortByOther);
    return this.gAward;
  }

  getArmyContributionNum(level: number): number {
    const awards = Object.values(this.levels[level]?.award_level ?? {});
    return awards.find(({ tid }) => tid === MoneyId.ARMY_CONTRIBUTION)?.num ?? 0;
  }

  isGuideEndByLv(): boolean {
    return this.gMainCityLevel >= 10;
  }
}
