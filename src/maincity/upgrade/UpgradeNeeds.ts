/*
 * Fills a group with the rows that show what the next level of a building needs, and judges
 * whether the player has it all. `show` builds the rows and `clear` takes them away. `check` reads
 * the building rows that `show` left behind, so `show` must have run for the same building first.
 */
import { MoneyUtil } from '#core/money/MoneyUtil';
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { Group } from '#engine/layout/Group';
import { BuildQueueRequireItem } from '#ui/cost/BuildQueueRequireItem';
import { MainBuildRequireItem } from '#ui/cost/MainBuildRequireItem';
import { MainCityRequireItem } from '#ui/cost/MainCityRequireItem';
import { MoneyConsumeItem } from '#ui/cost/MoneyConsumeItem';
import type { RequireRow } from '#ui/cost/RequireRow';
import { Message } from '#ui/message/Message';
import type { MainCityBuildLvVo } from '../city/MainCityBuildLvVo';
import { MainCityManager } from '../city/MainCityManager';
import { MainCityPanelManager } from '../level/MainCityPanelManager';

type Row = RequireRow & { reset(): void };

const TEXT_QUEUES_BUSY = 51010;
const TEXT_CITY_TOO_LOW = 51011;
const TEXT_BUILDING_TOO_LOW = 1000441;

/** The rows with everything that the next level of a building needs. */
export class UpgradeNeeds {
  private readonly city = MainCityManager.getInstance();
  private readonly rows: Row[] = [];
  /**
   * Kept by position and used again by later calls of `show`. After a building with fewer
   * requirements, some of these rows aren't in the group.
   */
  private readonly buildingRows: MainBuildRequireItem[] = [];

  constructor(private readonly group: Group) {}

  show({ buildID, level, needMainCityLv, costArr }: MainCityBuildLvVo): void {
    this.clear();
    this.add(BuildQueueRequireItem.getItem());
    if (needMainCityLv > 0) this.add(MainCityRequireItem.getItem()).setNeedLv(needMainCityLv);
    // Requirements are stored under the level to be reached: a building at level 5 reads the entry
    // for 6. Without an entry, no building rows are added.
    this.city.getBuildLvInConfigByIdAndLv(buildID, level + 1)?.forEach(({ buildId, lv }, i) => {
      this.buildingRows[i] ??= new MainBuildRequireItem();
      this.add(this.buildingRows[i]).setData(buildId, lv, buildID);
    });
    for (const { type, count } of costArr) this.add(MoneyConsumeItem.getItem()).setMoneyTypeAndCount(type, count, true);
  }

  clear(): void {
    // `splice(0)` empties the list as it hands over the rows, so a second call finds nothing to
    // reset.
    for (const row of this.rows.splice(0)) {
      row.removeFromParent();
      row.reset();
    }
  }

  /** Whether the player has everything. If not, he is told the first thing that is missing. */
  check(building: MainCityBuildLvVo): boolean {
    // Prices are judged after all other obstacles, and `every` stops at the first one that isn't
    // met.
    const obstacle = this.obstacleTo(building);
    if (obstacle) Message.show(obstacle);
    return !obstacle && building.costArr.every(({ type, count }) => MoneyUtil.judgeMeetMoneyCount(type, count));
  }

  private obstacleTo({ needMainCityLv }: MainCityBuildLvVo): string | null {
    const { getLanguage } = LanguageUtil;
    if (!this.city.hasFreeQueue()) return getLanguage(TEXT_QUEUES_BUSY);
    const { mainCityLevel } = MainCityPanelManager.getInstance().mainCityInfoVo;
    // Level 0 means that the server hasn't sent the level yet.
    if (mainCityLevel > 0 && mainCityLevel < needMainCityLv) return getLanguage(TEXT_CITY_TOO_LOW);
    // Rows without a parent are left over from another building and must not count.
    const low = this.buildingRows.find((row) => row.parent && !row.getIsOk());
    return low ? getLanguage(TEXT_BUILDING_TOO_LOW, low.getBuildName()) : null;
  }

  /**
   * Returns the row with its own type, so that its setter can be called directly.
   */
  private add<Kind extends Row>(row: Kind): Kind {
    this.rows.push(row);
    return this.group.addChild(row);
  }
}
