/*
 * Connects the login rewards' window, icon and server messages with LoginRewardManager. Server
 * messages go into the manager, which announces new states on the bus; a claim goes the other way,
 * from the bus to the server. The reward's display is opened here as well, and its closing moves
 * the window on to the next day.
 */
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { SystemIconID } from '#core/const/SystemIconID';
import { attempt } from '#core/wire/Attempt';
import { GetRewardTipsPanel } from '#ui/reward/GetRewardTipsPanel';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { LoginRewardManager } from './LoginRewardManager';
import { C_ACTIVITY_DAY_LOGIN_GET, M_ACTIVITY_DAY_LOGIN_CFG, M_ACTIVITY_DAY_LOGIN_INFO } from './messages';

const ICON = SystemIconID.LOGINREWARD_ICON;
const VIEW = 'loginReward.NewLoginAwardView';

const track = () => LoginRewardManager.getInstance();

export class LoginRewardController extends Controller {
  override listNotification(): void {
    this.addEventListener(EventName.OPEN_LOGINREWARD_VIEW, this.openView, this);
    this.addEventListener(EventName.RIGHT_TOP_ICON_CLICK, ({ data }) => data === ICON && this.openView());
    // The manager sends the bubble's event before it shows the icon, so the bubble is set again
    // once the icon exists.
    this.addEventListener(
      EventName.ADD_RIGHT_TOP_ICON_COMPLETE,
      ({ data }) => data === ICON && track().checkLoginRewardBubble(),
    );
    this.addEventListener(EventName.SEND_LOGINREWARD_RECEIVE, ({ data: dayId }) =>
      attempt(C_ACTIVITY_DAY_LOGIN_GET, { dayId }).until(M_ACTIVITY_DAY_LOGIN_INFO),
    );
    // Not shown by the window, since the player may have closed it before the answer.
    this.addEventListener(EventName.UPDATE_LOGINREWARD_VIEW, ({ data: granted = 0 }) => {
      // An update without a claim carries undefined, which becomes 0. The manager uses 0 for "no
      // day", so no reward is found and nothing pops up.
      const info = track().loginRewardInfoData.get(granted);
      if (info) GetRewardTipsPanel.show(info.rewardArr, () => PopPanelManager.getPanel(VIEW)?.showNextDay());
    });
  }

  override registerMsgHandler(): void {
    this.socket.addMsgListener(M_ACTIVITY_DAY_LOGIN_CFG, ({ loginRewardInfoArr }) =>
      track().parseCfgData(loginRewardInfoArr),
    );
    this.socket.addMsgListener(M_ACTIVITY_DAY_LOGIN_INFO, ({ loginDays, loginRewardStateArr }) =>
      track().updateInfoData(loginDays.value, loginRewardStateArr),
    );
  }

  override gameStartCallBack(): void {
    track().checkLoginRewardBubble();
  }

  private openView(): void {
    PopPanelManager.creatPanel(VIEW)?.open();
  }
}
