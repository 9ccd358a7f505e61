import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { SystemIconID } from '#core/const/SystemIconID';
import { attempt } from '#core/wire/Attempt';
import { whenFree } from '#guide/tutorial/popUps';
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
    this.addEventListener(
      EventName.ADD_RIGHT_TOP_ICON_COMPLETE,
      ({ data }) => data === ICON && track().checkLoginRewardBubble(),
    );
    this.addEventListener(EventName.SEND_LOGINREWARD_RECEIVE, ({ data: dayId }) =>
      attempt(C_ACTIVITY_DAY_LOGIN_GET, { dayId }).until(M_ACTIVITY_DAY_LOGIN_INFO),
    );
    // An open window shows the reward itself, and then the next day.
    this.addEventListener(EventName.UPDATE_LOGINREWARD_VIEW, ({ data: day }) => {
      const info = day && !PopPanelManager.getPanel(VIEW)?.isPop ? track().loginRewardInfoData.get(day) : null;
      if (info) whenFree(() => GetRewardTipsPanel.show(info.rewardArr));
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
