import { attempt } from '#core/wire/Attempt';
import { OPERATE_ACTIVITY_TYPE } from '../operate/OPERATE_ACTIVITY_TYPE';
import { DayGiftItem, DayGiftPanel } from './DayGiftPanel';
import { C_SIGN_IN_GIFT_TAKE, M_SIGN_IN_TAKE_REWARD_RETURN } from './messages';
import { SignInGiftManager } from './SignInGiftManager';

export class SignInGiftItem extends DayGiftItem {
  constructor() {
    super(OPERATE_ACTIVITY_TYPE.SIGNIN_GIFT);
  }

  protected claim(day: number): void {
    attempt(C_SIGN_IN_GIFT_TAKE, { day }).until(M_SIGN_IN_TAKE_REWARD_RETURN);
  }
}

export class SignInGiftPanel extends DayGiftPanel {
  constructor() {
    super(SignInGiftManager.getInstance(), SignInGiftItem);
  }
}
