/*
 * Links both kinds of online award to the server. Incoming messages go to the manager, which
 * stores them and tells the views. A reward of the list is claimed by a bus event, the single
 * award by a direct call.
 */
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { attempt } from '#core/wire/Attempt';
import {
  C_ACTIVITY_ONLINE_AWARD_GET,
  C_ONLINE_REWARD_GET,
  M_ACTIVITY_ONLINE_AWARD_INFO_NEW,
  M_ONLINE_REWARD_LIST,
} from './messages';
import { OnlineTimeManager } from './OnlineTimeManager';

const online = () => OnlineTimeManager.getInstance();

export class OnlineTimeController extends Controller {
  override listNotification(): void {
    this.addEventListener(EventName.SEND_ONLINETIMEREWARD_REQ, ({ data: receiveId }) =>
      this.socket.request(C_ONLINE_REWARD_GET, { receiveId }),
    );
  }

  override registerMsgHandler(): void {
    this.socket.addMsgListener(M_ACTIVITY_ONLINE_AWARD_INFO_NEW, (message) => online().parseAward(message));
    this.socket.addMsgListener(M_ONLINE_REWARD_LIST, (message) => online().parseList(message));
  }

  /**
   * The claim is settled by the next award info, which also replaces the award on display.
   */
  sendOnlineRewardCmd(): void {
    attempt(C_ACTIVITY_ONLINE_AWARD_GET).until(M_ACTIVITY_ONLINE_AWARD_INFO_NEW);
  }
}
