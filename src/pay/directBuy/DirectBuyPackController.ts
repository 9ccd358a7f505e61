/*
 * Passes purchases from the bus to the server, and the server's packs and counts to the manager.
 * Of the two messages only the counts lead to an event that redraws the views.
 */
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { DirectBuyPackManager } from './DirectBuyPackManager';
import { C_ACTIVITY_DIRECT_BUY, M_ACTIVITY_DIRECT_BUY_CFG, M_ACTIVITY_DIRECT_BUY_INFO } from './messages';

const packs = () => DirectBuyPackManager.getInstance();

export class DirectBuyPackController extends Controller {
  override listNotification(): void {
    this.addEventListener(EventName.SEND_DIRECT_BUY, ({ data }) => this.onSendDirectBuyCmdHandler(data));
  }

  override registerMsgHandler(): void {
    this.socket.addMsgListener(M_ACTIVITY_DIRECT_BUY_CFG, this.onGetDirectBuyCfgHandler, this);
    this.socket.addMsgListener(M_ACTIVITY_DIRECT_BUY_INFO, this.onGetDirectBuyInfoHandler, this);
  }

  /**
   * The `index` is the key of both maps in the manager. The answer isn't awaited here; the panel
   * recognises success by a lower count.
   */
  private onSendDirectBuyCmdHandler(index: number): void {
    this.socket.request(C_ACTIVITY_DIRECT_BUY, { index });
  }

  private onGetDirectBuyCfgHandler(message: M_ACTIVITY_DIRECT_BUY_CFG): void {
    packs().initCfgData(message);
  }

  private onGetDirectBuyInfoHandler(message: M_ACTIVITY_DIRECT_BUY_INFO): void {
    packs().updataInfoData(message);
  }
}
