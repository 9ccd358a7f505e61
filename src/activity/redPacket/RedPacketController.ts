/*
 * Connects the red packets to the bus and the socket. Events from the windows become requests,
 * while the server's answers go straight to RedPacketManager, which holds the state and tells the
 * windows to redraw.
 */
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { SystemIconID } from '#core/const/SystemIconID';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import * as wire from './messages';
import { RedPacketManager } from './RedPacketManager';

const ICON = SystemIconID.WECHAT_RED_PACKET_VIEW;

export class RedPacketController extends Controller {
  private readonly packets = RedPacketManager.getInstance();

  override listNotification(): void {
    const { socket, packets } = this;
    this.addEventListener(EventName.RIGHT_TOP_ICON_CLICK, ({ data }) => {
      // The click event carries the id of the icon, so other icons' clicks have to be passed over.
      if (data === ICON) PopPanelManager.creatPanel('RedPacketView', true);
    });
    // The dot may have been set before its icon was there, so it is repeated once the icon has
    // been added.
    this.addEventListener(EventName.ADD_RIGHT_TOP_ICON_COMPLETE, ({ data }) => packets.dots.repeat(data));
    this.addEventListener(EventName.REQUEST_REDPACKET_AWARD, ({ data }) => socket.request(wire.C_WX_REDBAG_DRAW, data));
    this.addEventListener(EventName.REQUEST_REDPACKET_AWARD_WITHDRAW, () => socket.request(wire.C_WX_REDBAG_EXTRACT));
  }

  override registerMsgHandler(): void {
    const { socket, packets } = this;
    // The manager is passed along as the object on which its handler runs.
    socket.addMsgListener(wire.M_WX_REDBAG_INFO, packets.HadRequire, packets);
    socket.addMsgListener(wire.M_WX_REDBAG_DRAW, packets.RequireAward, packets);
    socket.addMsgListener(wire.M_WX_REDBAG_EXTRACT, packets.RequireRedPacket, packets);
  }

  override gameStartCallBack(): void {
    // Freshly parsed packets are LOCKED until update() compares them with the city's level.
    this.packets.update();
  }
}
