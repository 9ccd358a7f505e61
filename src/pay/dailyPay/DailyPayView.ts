/*
 * Shows the tiers as a list on a page of the campaign hall. `DailyPayItem` translates a tier into
 * the `Claim` that its base class works with, while `DailyPayView` feeds the list from the manager
 * and redraws on `UPDATE_DAILY_PAY_VIEW`. A claim's answer only triggers a message or the reward;
 * the row's new state comes through the manager.
 */
import { BaseHallTabView } from '#activity/hall/BaseHallTabView';
import { type Claim, ClaimRow } from '#activity/shared/ClaimRow';
import { claimStateOf } from '#activity/shared/ClaimState';
import { goToDiscounts } from '#activity/shared/goToDiscounts';
import { EventName } from '#core/bus/EventName';
import { TimeUtil } from '#core/date/TimeUtil';
import { GameManager } from '#core/state/GameManager';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { attempt } from '#core/wire/Attempt';
import { RoleManager } from '#player/role/RoleManager';
import type { LumScroller } from '#ui/list/LumScroller';
import { Message } from '#ui/message/Message';
import { GetRewardTipsPanel } from '#ui/reward/GetRewardTipsPanel';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import { DailyPayManager, type DailyPayVo, STATES } from './DailyPayManager';
import { M_ACT_DAILY_PAY_GET } from './messages';

const TEXT_GOAL = 1000353;
const TEXT_PAID = 1000354;
const GOAL_COLOUR = '#ff7f00';

const text = LanguageUtil.getLanguage;

export class DailyPayItem extends ClaimRow<DailyPayVo> {
  protected describe({ id, value, awardList, state }: DailyPayVo): Claim {
    return {
      title: text(TEXT_GOAL, HtmlUtil.color(value, GOAL_COLOUR)),
      awards: awardList,
      state: claimStateOf(state, STATES),
      progress: [RoleManager.selfPlayerVo.dailyPay, value],
      // Only an answer with this tier's id counts. A `succ` of 0 means success and shows the
      // awards; any other value goes to `Message.say`.
      claim: () =>
        attempt(EventName.REQUEST_DAILY_PAY_AWARD, id)
          .until(M_ACT_DAILY_PAY_GET, (answer) => answer.id.value === id)
          .done(({ succ }) => (succ ? Message.say(succ) : GetRewardTipsPanel.show(awardList))),
      go: goToDiscounts,
    };
  }
}

export class DailyPayView extends BaseHallTabView {
  private gList: LumScroller;

  constructor() {
    super('', true);
  }

  /** The countdown runs to midnight, when the payments are counted from 0 again. */
  override get surplusTime(): number {
    // Counted in seconds: at 20:00 this gives 0:00 plus 86400 minus 72000, so 14400, or four
    // hours.
    return TimeUtil.getZeroTimeToday() + TimeUtil.DAY_SECOND - GameManager.getInstance().serverSec;
  }

  protected override configUI(): void {
    this.gList = this.addList(DailyPayItem);
  }

  override active(): void {
    super.active();
    // Wrapped in a function so that nothing the listener is called with can end up in `fromTop`.
    this.listen(EventName.UPDATE_DAILY_PAY_VIEW, () => this.updateView());
    this.updateView(true);
  }

  /**
   * `fromTop` is true only when the page opens, not when an update arrives while it is showing.
   */
  private updateView(fromTop = false): void {
    this.gList.updateData(DailyPayManager.getInstance().getAllList(), fromTop);
    this.setTipContent(text(TEXT_PAID, RoleManager.selfPlayerVo.dailyPay));
    this.updateTimer();
  }
}
