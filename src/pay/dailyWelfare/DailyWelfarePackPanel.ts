/*
 * Builds the hall page of the daily packs, with a claim row for the free one above pooled items
 * for the others. It draws from the manager when it becomes active and after each update of the
 * counts, and gives its items back when it becomes inactive.
 */
import { BaseHallTabView } from '#activity/hall/BaseHallTabView';
import { type Claim, ClaimRow } from '#activity/shared/ClaimRow';
import { ClaimState } from '#activity/shared/ClaimState';
import { EventName } from '#core/bus/EventName';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { attempt } from '#core/wire/Attempt';
import type { Group } from '#engine/layout/Group';
import { DailyWelfarePackItem } from './DailyWelfarePackItem';
import { DailyWelfarePackManager } from './DailyWelfarePackManager';
import type { DailyWelfareCfgVo } from './DailyWelfareVo';

const TEXT_FREE = 7729710;

const packs = () => DailyWelfarePackManager.getInstance();

/** The row with the day's free pack. */
export class DailyFreePackRow extends ClaimRow<DailyWelfareCfgVo> {
  constructor() {
    super('skins.dailyFreePackRow');
  }

  protected describe(pack: DailyWelfareCfgVo): Claim {
    // A function, because the claim asks it again after each update. With a limit of 1, a count of
    // 0 means ready and 1 means taken.
    const isTaken = () => packs().isSoldOut(pack);
    return {
      title: LanguageUtil.getLanguage(TEXT_FREE),
      awards: pack.propArr,
      state: isTaken() ? ClaimState.TAKEN : ClaimState.READY,
      claim: () => attempt(EventName.SEND_DAILYWELFARE_REC, pack.id).until(EventName.UPDATE_DAILY_WELFARE, isTaken),
    };
  }
}

/** The page with the day's free pack, and below it the packs that are sold. */
export class DailyWelfarePackPanel extends BaseHallTabView {
  gFree: DailyFreePackRow;
  gPacks: Group;
  private gItems: DailyWelfarePackItem[];

  constructor() {
    super('skins.dailyWelfarePackPanel', true);
  }

  protected override configUI(): void {
    this.gItems = [];
  }

  override active(): void {
    super.active();
    this.listen(EventName.UPDATE_DAILY_WELFARE, this.updateView);
    this.updateView();
  }

  override deActive(): void {
    super.deActive();
    // `splice(0)` also empties the list, so the next activation takes items from the pool instead
    // of using ones that were given back.
    for (const item of this.gItems.splice(0)) item.dispose();
  }

  private updateView(): void {
    const { dailyWelfare, dailyWelfareCfgArr } = packs();
    this.gFree.visible = !!dailyWelfare;
    if (dailyWelfare) this.gFree.data = dailyWelfare;
    // Cuts off the items that are too many: with five items and three packs the last two go. If
    // there are too few, it removes nothing and the loop below adds them.
    for (const item of this.gItems.splice(dailyWelfareCfgArr.length)) item.dispose();
    dailyWelfareCfgArr.forEach((pack, i) => {
      this.gItems[i] ??= this.gPacks.addChild(DailyWelfarePackItem.getDailyWelfarePackItem());
      this.gItems[i].setData(pack);
    });
  }
}
