/*
 * Hands the sign-in gift messages to the manager and sends the request to claim a day's gift. The
 * answer to a claim is used twice: first the manager takes over the new state, then the rewards
 * are shown.
 */
import { Controller } from '#core/bus/Controller';
import { attempt } from '#core/wire/Attempt';
import { GetRewardTipsPanel } from '#ui/reward/GetRewardTipsPanel';
import { C_SIGN_IN_GIFT_TAKE, M_SIGN_IN_GIFT_INFO, M_SIGN_IN_TAKE_REWARD_RETURN } from './messages';
import { SignInGiftManager } from './SignInGiftManager';

const manager = () => SignInGiftManager.getInstance();

export class SignInGiftController extends Controller {
  override registerMsgHandler(): void {
    this.socket.addMsgListener(M_SIGN_IN_GIFT_INFO, (info) => manager().initSignInGiftInfo(info), this);
    this.socket.addMsgListener(M_SIGN_IN_TAKE_REWARD_RETURN, this.onTaken, this);
  }

  sendTakeRewardCMD(day: number): void {
    attempt(C_SIGN_IN_GIFT_TAKE, { day }).until(M_SIGN_IN_TAKE_REWARD_RETURN);
  }

  private onTaken(answer: M_SIGN_IN_TAKE_REWARD_RETURN): void {
    manager().signInGiftTakeRewardReturn(answer);
    // Entries with a tid of 0 are left out of the panel.
    GetRewardTipsPanel.show(answer.rewardList.filter(({ tid }) => tid));
  }
}
