/*
 * Connects the super VIP feature to the bus, the socket and the login. The icon and an event open
 * its panel, and the config message goes to SuperVipManager. The manager's isShowIcon runs after a
 * main city upgrade, after a change of the total payment and once shortly after the login.
 */
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { SystemIconID } from '#core/const/SystemIconID';
import { Subscriptions } from '#engine/events/Subscriptions';
import { Clock } from '#engine/time/Clock';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { RoleManager } from '../role/RoleManager';
import { SelfPlayerVo } from '../role/SelfPlayerVo';
import { M_SUPER_VIP_CFG } from './messages';
import { SuperVipManager } from './SuperVipManager';

const FIRST_LOOK = 1000;

export class SuperVipController extends Controller {
  private readonly toPlayer = new Subscriptions(this);
  private timer = 0;

  override listNotification(): void {
    const open = () => PopPanelManager.creatPanel('SuperVipPanel', true);
    // The event is shared by several icons, so the id is compared first.
    this.addEventListener(EventName.RIGHT_TOP_ICON_CLICK, ({ data }) => data === SystemIconID.SUPER_VIP && open());
    this.addEventListener(EventName.OPEN_SUPER_VIP_PANEL, open);
    this.addEventListener(EventName.MAIN_CITY_UPGRADE_LEVEL, this.announce, this);
  }

  override registerMsgHandler(): void {
    this.socket.addMsgListener(M_SUPER_VIP_CFG, (message) => SuperVipManager.getInstance().onSuperVipHandler(message));
  }

  /** Each login creates a new `selfPlayerVo`, so the listeners are added again. */
  override gameStartCallBack(): void {
    // Ends the listener on the previous player and the old timer, so that a second login doesn't
    // leave two of each.
    this.clear();
    this.toPlayer.add(RoleManager.selfPlayerVo, SelfPlayerVo.TOTAL_PAY_UPDATE, this.announce);
    this.timer = Clock.getInstance().setTimeout(this.announce, this, FIRST_LOOK);
  }

  /**
   * Works before the first login too, when there are no listeners and the timer is still 0.
   */
  override clear(): void {
    this.toPlayer.end();
    Clock.getInstance().clearTimeout(this.timer);
  }

  private announce(): void {
    SuperVipManager.getInstance().isShowIcon();
  }
}
