/*
 * Draws the payment tiers as a list of claim rows, with a tip that tells the total paid. A claim
 * goes to the server, whose answer changes the manager, and the manager's event then redraws tip
 * and list.
 */
import { OperateActivityBaseView } from '#activity/operate/OperateActivityBaseView';
import { type Claim, ClaimRow } from '#activity/shared/ClaimRow';
import { goToDiscounts } from '#activity/shared/goToDiscounts';
import { EventName } from '#core/bus/EventName';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { attempt } from '#core/wire/Attempt';
import type { LumScroller } from '#ui/list/LumScroller';
import { LimitedAccManager } from './LimitedAccManager';
import type { LimitedAccVo } from './LimitedAccVo';
import { C_LIMITED_ACC_TAKE_REWARD, M_LIMITED_ACC_TAKE_REWARD_RETURN } from './messages';

const TEXT_GOAL = 1000543;
const TEXT_PAID = 1000430;

class LimitedAccItem extends ClaimRow<LimitedAccVo> {
  /**
   * The progress sets the one total against each tier's own price, so a payment counts for all
   * tiers at once: with 350 paid, the tier for 680 shows 350/680.
   */
  protected describe({ index, needPay, rewardList, claimState }: LimitedAccVo): Claim {
    return {
      title: LanguageUtil.getLanguage(TEXT_GOAL, needPay),
      awards: rewardList,
      state: claimState,
      progress: [LimitedAccManager.getInstance().payTotalMoney, needPay],
      claim: () => attempt(C_LIMITED_ACC_TAKE_REWARD, { index }).until(M_LIMITED_ACC_TAKE_REWARD_RETURN),
      go: goToDiscounts,
    };
  }
}

/** The page with rewards for payments during the activity. */
export class LimitedAccPanel extends OperateActivityBaseView {
  private readonly gList: LumScroller;

  constructor() {
    super('operateActivityBaseView2');
    this.gList = this.addList(LimitedAccItem);
  }

  protected override registerGlobalEventHandler(): void {
    // Listens on the manager itself, as this event doesn't go over the bus.
    this.listen(LimitedAccManager.getInstance(), EventName.LIMITED_ACC_VIEW_UPDATE, this.updateView);
  }

  protected override updateView(): void {
    const { limitedAccVoList, payTotalMoney } = LimitedAccManager.getInstance();
    this.setTipContent(LanguageUtil.getLanguage(TEXT_PAID, payTotalMoney));
    this.gList.updateData(limitedAccVoList);
  }
}
