/*
 * Links the server's messages about the first payments to `FirstPayManager` and to the icon at the
 * top right. Incoming states are stored in the manager first, then `updateIcon` derives the flags
 * from them, and only then do the icon, its dot and the listeners follow. In the other direction,
 * an event with a type and a day becomes the request for a gift.
 */
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { SystemIconID } from '#core/const/SystemIconID';
import { SystemOpenManager } from '#guide/functionOpen/SystemOpenManager';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { FirstPayManager } from './FirstPayManager';
import {
  AwardType,
  C_FIRST_PAY_GET,
  M_FIRST_PAY_AWARDS,
  M_FIRST_PAY_GET,
  M_FIRST_PAY_STATES,
  PayState,
} from './messages';

const ICON = SystemIconID.FIRST_PAY_ICON;

const firstPay = () => FirstPayManager.getInstance();

export class FirstPayController extends Controller {
  override listNotification(): void {
    this.addEventListener(EventName.OPEN_FIRST_PAY_VIEW, this.openView, this);
    this.addEventListener(EventName.RIGHT_TOP_ICON_CLICK, ({ data }) => data === ICON && this.openView());
    // The icon may be added after the states were handled, so its dot is set again at that moment.
    this.addEventListener(EventName.ADD_RIGHT_TOP_ICON_COMPLETE, ({ data }) => data === ICON && this.showDot());
    this.addEventListener(EventName.ACT_FRIST_OR_TOTOAL_PAY_GET_AWARD, ({ data }) =>
      this.socket.request(C_FIRST_PAY_GET, { type: data.type, cusDay: data.day }),
    );
  }

  override registerMsgHandler(): void {
    this.socket.addMsgListener(M_FIRST_PAY_AWARDS, ({ list }) => firstPay().parseAwardMsgVo(list));
    this.socket.addMsgListener(M_FIRST_PAY_STATES, ({ list }) => {
      firstPay().parseStateMsgVo(list);
      this.updateIcon();
    });
    this.socket.addMsgListener(M_FIRST_PAY_GET, (reply) => {
      firstPay().parseGetAwardMsgVo(reply);
      this.updateIcon();
    });
  }

  private openView(): void {
    // Without an unclaimed gift the view stays closed, whichever event asked for it.
    if (firstPay().hasPrize) PopPanelManager.creatPanel('firstpay.FirstPayView')?.showBestTrack();
  }

  private updateIcon(): void {
    const manager = firstPay();
    // Joins the values and not the maps, as both maps use the day as key and one track would
    // overwrite the other.
    const states = [...manager.getFirstState().values(), ...manager.getTotalState().values()];
    // A locked day counts as a gift still to come. Without any states the result is false.
    manager.hasPrize = states.some((state) => state !== PayState.activity_getted);
    manager.hasCharge = manager.isReached(AwardType.FIRSTPAY);
    if (manager.hasPrize && SystemOpenManager.getInstance().isSystempOpen(ICON)) {
      this.dispatcherEvent(EventName.ADD_RIGHT_TOP_ICON, ICON);
    }
    this.showDot();
    // Sent last, so that listeners find `hasPrize` and `hasCharge` up to date.
    this.dispatcherEvent(EventName.FIRST_PAY_STATE_CHANGE);
  }

  private showDot(): void {
    if (firstPay().isShowFitstBubble() || firstPay().isShowTotalBubble()) {
      this.dispatcherEvent(EventName.ADD_RIGHT_TOP_ICON_BUBBLE, { id: ICON });
    } else this.dispatcherEvent(EventName.REMOVE_RIGHT_TOP_ICON_BUBBLE, ICON);
  }
}
