/*
 * Connects the timed sharing reward with the server and its icon. A request event becomes a claim
 * command, the info message updates OnlineShareManager, and the items won are shown in the reward
 * window.
 */
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { SystemIconID } from '#core/const/SystemIconID';
import { GetRewardTipsPanel } from '#ui/reward/GetRewardTipsPanel';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { C_WX_ONLINE_SHARE_DRWA, M_WX_ONLINE_SHARE_DRAW, M_WX_ONLINE_SHARE_INFO } from '../messages';
import { OnlineShareManager } from './OnlineShareManager';

export class OnlineShareController extends Controller {
  override listNotification(): void {
    this.addEventListener(EventName.REQUEST_ONLINE_AWARD, () => this.socket.request(C_WX_ONLINE_SHARE_DRWA));
    // The event comes for any icon at the top right, so clicks on the others are ignored here.
    this.addEventListener(EventName.RIGHT_TOP_ICON_CLICK, ({ data }) => {
      if (data === SystemIconID.WECHAT_ONLINE_AWARD) PopPanelManager.creatPanel('OnlineSharePanel')?.open();
    });
  }

  /**
   * Info and draw are separate messages: the first renews the time and awards held by the manager,
   * the second only shows what was won.
   */
  override registerMsgHandler(): void {
    this.socket.addMsgListener(M_WX_ONLINE_SHARE_INFO, (message) =>
      OnlineShareManager.getInstance().requireOnlineAwardList(message),
    );
    this.socket.addMsgListener(M_WX_ONLINE_SHARE_DRAW, ({ awardList }) => GetRewardTipsPanel.show(awardList));
  }
}
