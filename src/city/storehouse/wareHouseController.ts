/*
 * Links the bus, the server and the manager for the storehouse. One bus event opens the window,
 * another sends the request, and the reply goes to `wareHouseManager`, which stores and announces
 * it.
 */
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { C_STORE_HOUSE_INFO, M_STORE_HOUSE_INFO } from './messages';
import { wareHouseManager } from './wareHouseManager';

export class wareHouseController extends Controller {
  override listNotification(): void {
    this.addEventListener(EventName.OPEN_WAREHOUSE_PANEL, () =>
      PopPanelManager.creatPanel('wareHouse.WareHousePanel', true),
    );
    this.addEventListener(EventName.GET_WAREHOUSE_DATA, this.ask, this);
  }

  override registerMsgHandler(): void {
    this.socket.addMsgListener(M_STORE_HOUSE_INFO, (info) => wareHouseManager.getInstance().parseStoreHouseInfo(info));
  }

  /**
   * Asks without waiting for the window, so the manager's data doesn't depend on the player
   * opening it.
   */
  override gameStartCallBack(): void {
    this.ask();
  }

  private ask(): void {
    this.socket.request(C_STORE_HOUSE_INFO);
  }
}
