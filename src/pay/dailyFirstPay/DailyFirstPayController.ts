import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { SystemIconID } from '#core/const/SystemIconID';
import { SystemOpenManager } from '#guide/functionOpen/SystemOpenManager';
import { offerWhenCalm, whenOpened } from '#guide/tutorial/popUps';
import { RoleManager } from '#player/role/RoleManager';
import { GetRewardTipsPanel } from '#ui/reward/GetRewardTipsPanel';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { DailyFirstPayManager } from './DailyFirstPayManager';
import {
  C_ACTIVITY_DAILY_FIRST_PAY_GET,
  FIRST_PAY_CLAIMED,
  M_ACTIVITY_DAILY_FIRST_PAY_CFG,
  M_ACTIVITY_DAILY_FIRST_PAY_GET,
  M_ACTIVITY_DAILY_FIRST_PAY_INFO,
} from './messages';

const ICON = SystemIconID.ACT_DAILY_FIRST_PAY;
/** In gold. Players who have paid this much are offered the gifts of the day, all others those for a first payment. */
const KNOWS_PAYING = 60;

const daily = () => DailyFirstPayManager.getInstance();

export class DailyFirstPayController extends Controller {
  /**
   * True after the window was offered once. It isn't offered again until the client is restarted, even after another
   * login.
   */
  private hasOffered = false;
  /**
   * True once the gifts for a first payment were offered after the login. If the city rises to their level while `offer`
   * is waiting, both would open the window.
   */
  private hasOfferedFirstPay = false;

  override listNotification(): void {
    this.addEventListener(EventName.RIGHT_TOP_ICON_CLICK, ({ data }) => data === ICON && this.openPanel());
    this.addEventListener(EventName.ADD_RIGHT_TOP_ICON_COMPLETE, ({ data }) => data === ICON && daily().showBubble());
    this.addEventListener(EventName.OPEN_DAILY_FIRST_PAY_PANEL, this.openPanel, this);
    this.addEventListener(EventName.ACT_DAILY_FIRST_PAY_GET_AWARD, ({ data: id }) =>
      this.socket.request(C_ACTIVITY_DAILY_FIRST_PAY_GET, { id }),
    );
    this.addEventListener(EventName.OPEN_DAILY_PAY_OR_DIRST_PAY_PANEL, () => {
      if (!this.hasOffered) offerWhenCalm(this.offer);
      this.hasOffered = true;
    });
    whenOpened(SystemIconID.FIRST_PAY_ICON, this.offerFirstPay);
  }

  override registerMsgHandler(): void {
    this.socket.addMsgListener(M_ACTIVITY_DAILY_FIRST_PAY_CFG, (message) => daily().parseDailyFirstPayCfg(message));
    this.socket.addMsgListener(M_ACTIVITY_DAILY_FIRST_PAY_INFO, (message) => daily().parseDailyFirstPayInfo(message));
    this.socket.addMsgListener(M_ACTIVITY_DAILY_FIRST_PAY_GET, ({ id, state }) => {
      if (state.value === FIRST_PAY_CLAIMED) GetRewardTipsPanel.show(daily().getFirstPayCfgById(id.value)?.award ?? []);
    });
  }

  override clear(): void {
    this.hasOfferedFirstPay = false;
  }

  private openPanel(): void {
    PopPanelManager.creatPanel('NewDailyFirstPayView', true);
  }

  private readonly offer = (): void => {
    const functions = SystemOpenManager.getInstance();
    if (Math.floor(RoleManager.selfPlayerVo.totalPay) >= KNOWS_PAYING) {
      if (functions.isSystempOpen(ICON) && !daily().isHadAllGet()) this.openPanel();
    } else if (functions.isSystempOpen(SystemIconID.FIRST_PAY_ICON)) this.offerFirstPay();
  };

  private readonly offerFirstPay = (): void => {
    if (!this.hasOfferedFirstPay) this.dispatcherEvent(EventName.OPEN_FIRST_PAY_VIEW);
    this.hasOfferedFirstPay = true;
  };
}
