/*
 * Makes the sign-in gifts known to the client: the controller, and the page under the operate
 * activities.
 */
import { registerController } from '#core/app/controllers';
import { EventName } from '#core/bus/EventName';
import { OPERATE_ACTIVITY_TYPE } from '../operate/OPERATE_ACTIVITY_TYPE';
import { registerOperatePage } from '../operate/operatePages';
import { SignInGiftController } from './SignInGiftController';
import { SignInGiftManager } from './SignInGiftManager';
import { SignInGiftPanel } from './SignInGiftPanel';

registerController(SignInGiftController);
registerOperatePage(OPERATE_ACTIVITY_TYPE.SIGNIN_GIFT, SignInGiftPanel, {
  // The manager is looked up at each call, so the dot follows its current gifts.
  hasDot: () => SignInGiftManager.getInstance().isShowBubble(),
  on: EventName.SIGN_IN_GIFT_UPDATE_BUBBLE,
});
