/*
 * Carries claims for invitation rewards to the server and its answers back. The tiers' new state
 * goes to InviteFriendsManager, while the items won go straight to the reward window.
 */
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { attempt } from '#core/wire/Attempt';
import { GetRewardTipsPanel } from '#ui/reward/GetRewardTipsPanel';
import { C_WX_INVITE_AWARD_DRAW, M_WX_INVITE_AWARD_DRAW, M_WX_INVITE_AWARD_INFO } from '../messages';
import { InviteFriendsManager } from './InviteFriendsManager';

export class InviteFriendsController extends Controller {
  override listNotification(): void {
    // The claim counts as answered when the tiers' info arrives, since that message holds the
    // claimed ids. The message with the items is handled on its own below.
    this.addEventListener(EventName.REQUEST_INVITE_FRIENDS_AWARD, ({ data }) =>
      attempt(C_WX_INVITE_AWARD_DRAW, data).until(M_WX_INVITE_AWARD_INFO),
    );
  }

  override registerMsgHandler(): void {
    this.socket.addMsgListener(M_WX_INVITE_AWARD_INFO, (message) =>
      InviteFriendsManager.getInstance().updateList(message),
    );
    this.socket.addMsgListener(M_WX_INVITE_AWARD_DRAW, ({ awardList }) => GetRewardTipsPanel.show(awardList));
  }
}
