/*
 * Shows the gifts as rows of a list in the hall. The rows change nothing themselves: a claim
 * leaves as an event, and the list is redrawn once the manager reports the new state.
 */
import { EventName } from '#core/bus/EventName';
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { LumScroller } from '#ui/list/LumScroller';
import { BaseHallTabView } from '../hall/BaseHallTabView';
import { type Claim, ClaimRow } from '../shared/ClaimRow';
import { goToDiscounts } from '../shared/goToDiscounts';
import { AccumulateDaysGiftManager } from './AccumulateDaysGiftManager';
import type { AccumulateDaysGiftVo } from './AccumulateDaysGiftVo';

const TEXT_ABOUT = 66066;
const TEXT_GOAL = 1000351;

export class AccumulateDaysGiftItem extends ClaimRow<AccumulateDaysGiftVo> {
  /**
   * The progress sets the days paid so far against the row's goal, such as 1/2 for the gift of day
   * 2 after one day.
   */
  protected describe({ day, claimState, awardList }: AccumulateDaysGiftVo): Claim {
    return {
      title: LanguageUtil.getLanguage(TEXT_GOAL, day),
      awards: awardList,
      state: claimState,
      progress: [AccumulateDaysGiftManager.getInstance().getRechargeDay(), day],
      claim: () => this.appDispatcher(EventName.SEND_ACC_DAY_ITEM_CMD, day),
      go: goToDiscounts,
    };
  }
}

export class AccumulateDaysGiftPanel extends BaseHallTabView {
  gList: LumScroller;

  constructor() {
    super(undefined, true);
    this.gList = this.addList(AccumulateDaysGiftItem);
    this.setTipContent(LanguageUtil.getLanguage(TEXT_ABOUT));
  }

  override active(): void {
    super.active();
    // Updates pass no `fromTop`, so only opening the page asks for the list from its top. A claim
    // redraws it without that.
    this.listen(EventName.ACC_DAY_GIFT_UPDATE, () => this.updateView());
    this.updateView(true);
  }

  private updateView(fromTop = false): void {
    this.gList.updateData(AccumulateDaysGiftManager.getInstance().getAllDatas(), fromTop);
  }
}
