/*
 * Passes the list of tiers and the answer to a claim from the socket to `LimitedAccManager`, and
 * shows the rewards that were claimed.
 */
import { Controller } from '#core/bus/Controller';
import { GetRewardTipsPanel } from '#ui/reward/GetRewardTipsPanel';
import { LimitedAccManager } from './LimitedAccManager';
import { M_LIMITED_ACC_INFO, M_LIMITED_ACC_TAKE_REWARD_RETURN } from './messages';

const manager = () => LimitedAccManager.getInstance();

export class LimitedAccController extends Controller {
  override registerMsgHandler(): void {
    this.socket.addMsgListener(M_LIMITED_ACC_INFO, (info) => manager().initLimitedAccInfo(info), this);
    this.socket.addMsgListener(M_LIMITED_ACC_TAKE_REWARD_RETURN, this.onTaken, this);
  }

  private onTaken(answer: M_LIMITED_ACC_TAKE_REWARD_RETURN): void {
    // Goes first, so that the tier has its new state by the time the rewards are shown.
    manager().limitedAccTakeRewardReturn(answer);
    GetRewardTipsPanel.show(answer.rewardList);
  }
}
