/*
 * Carries the festival's requests from the event bus to the server, and the server's messages to
 * the manager. It keeps no state and checks nothing, so whether a draw can be paid or another is
 * still running is up to the sender of the event.
 */
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { MidAutumnManager } from './MidAutumnManager';
import {
  C_AA_MID_AUTUMN_LOTTERY,
  C_AA_MID_AUTUMN_SHOP_BUY,
  C_AA_MID_AUTUMN_STAGE_DRAW,
  M_AA_MID_AUTUMN_CFG,
  M_AA_MID_AUTUMN_INFO,
  M_AA_MID_AUTUMN_LOTTERY,
  M_AA_MID_AUTUMN_SHOP_BUY,
  M_AA_MID_AUTUMN_STAGE_DRAW,
} from './messages';

export class MidAutumnController extends Controller {
  override listNotification(): void {
    const { socket } = this;
    this.addEventListener(EventName.REQUEST_MID_AUTUMN_LOTTERY, ({ data: type }) =>
      socket.request(C_AA_MID_AUTUMN_LOTTERY, { type }),
    );
    // The data is sent as it is, so the sender has to pass an object with the command's fields,
    // such as `{ id }`. The draw and the purchase pass a bare value, which is wrapped here.
    this.addEventListener(EventName.REQUEST_MID_AUTUMN_STAGE_DRAW, ({ data }) =>
      socket.request(C_AA_MID_AUTUMN_STAGE_DRAW, data),
    );
    this.addEventListener(EventName.REQUEST_MID_AUTUMN_SHOP_BUY, ({ data: id }) =>
      socket.request(C_AA_MID_AUTUMN_SHOP_BUY, { id }),
    );
    // If `creatPanel` returns null or undefined, `setData` is skipped.
    this.addEventListener(EventName.OPEN_MID_AUTUMN_SHOP_PANEL, ({ data }) =>
      PopPanelManager.creatPanel('MidAutumnShopPanel')?.setData(data),
    );
  }

  override registerMsgHandler(): void {
    const { socket } = this;
    const manager = MidAutumnManager.getInstance();
    // The methods are handed over unbound, so the manager goes with them as their `this`.
    socket.addMsgListener(M_AA_MID_AUTUMN_CFG, manager.onMidAutumnCfgHandler, manager);
    socket.addMsgListener(M_AA_MID_AUTUMN_INFO, manager.onMidAutumnInfoHandler, manager);
    socket.addMsgListener(M_AA_MID_AUTUMN_LOTTERY, manager.onMidAutumnLotteryHandler, manager);
    socket.addMsgListener(M_AA_MID_AUTUMN_SHOP_BUY, manager.onMidAutumnShopBuyHandler, manager);
    socket.addMsgListener(M_AA_MID_AUTUMN_STAGE_DRAW, manager.onMidAutumnStageDrawHandler, manager);
  }
}
