import { EventName } from '#core/bus/EventName';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { attempt } from '#core/wire/Attempt';
import type { LumScroller } from '#ui/list/LumScroller';
import { OPERATE_ACTIVITY_TYPE } from '../operate/OPERATE_ACTIVITY_TYPE';
import { OperateActivityBaseView } from '../operate/OperateActivityBaseView';
import { OperateActivityManager } from '../operate/OperateActivityManager';
import { type Claim, ClaimRow } from '../shared/ClaimRow';
import { C_SIGN_IN_GIFT_TAKE, M_SIGN_IN_TAKE_REWARD_RETURN } from './messages';
import { SignInGiftManager } from './SignInGiftManager';
import type { SignInGiftVo } from './SignInGiftVo';

const TEXT_GOAL = 1000468;
const TEXT_TOO_EARLY = 1000469;

export class SignInGiftItem extends ClaimRow<SignInGiftVo> {
  protected describe({ day, claimState, rewardList }: SignInGiftVo): Claim {
    const today = OperateActivityManager.getInstance().getActivityCurDayByType(OPERATE_ACTIVITY_TYPE.SIGNIN_GIFT) + 1;
    return {
      title: LanguageUtil.getLanguage(TEXT_GOAL, day),
      awards: rewardList,
      state: claimState,
      progress: [today, day],
      lockedHint: LanguageUtil.getLanguage(TEXT_TOO_EARLY, day),
      claim: () => attempt(C_SIGN_IN_GIFT_TAKE, { day }).until(M_SIGN_IN_TAKE_REWARD_RETURN),
    };
  }
}

export class SignInGiftPanel extends OperateActivityBaseView {
  gList: LumScroller;

  constructor() {
    super('operateActivityBaseView2');
  }

  protected override configUI(): void {
    this.gList = this.addList(SignInGiftItem);
  }

  override active(): void {
    super.active();
    this.listen(SignInGiftManager.getInstance(), EventName.SIGN_IN_GIFT_VIEW_UPDATE, this.updateView);
  }

  protected override updateView(): void {
    this.gList.updateData(SignInGiftManager.getInstance().signInItemList);
  }
}
