/*
 * Fits the shared day gift panel to the sign-in gifts, with their manager as its source and their
 * own kind of row.
 */
import { OPERATE_ACTIVITY_TYPE } from '../operate/OPERATE_ACTIVITY_TYPE';
import { DayGiftItem, DayGiftPanel } from '../shared/dayGifts/DayGiftPanel';
import { SignInGiftController } from './SignInGiftController';
import { SignInGiftManager } from './SignInGiftManager';

export class SignInGiftItem extends DayGiftItem {
  constructor() {
    super(OPERATE_ACTIVITY_TYPE.SIGNIN_GIFT);
  }

  /**
   * Nothing is marked as claimed here; the manager does that when the answer arrives.
   */
  protected claim(day: number): void {
    SignInGiftController.getInstance().sendTakeRewardCMD(day);
  }
}

export class SignInGiftPanel extends DayGiftPanel {
  constructor() {
    super(SignInGiftManager.getInstance(), SignInGiftItem);
  }
}
