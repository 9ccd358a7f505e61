/*
 * Stands between the event bus and the server for equipment. Events from the pages open a window
 * or become a command on the socket, and the server's strengthening info goes back onto the bus
 * for the page that asked.
 */
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { JewelSelectPanel } from './JewelSelectPanel';
import {
  C_EQUIP_ONEKEY_STRENGTH,
  C_EQUIP_STRENGTH,
  C_EQUIP_STRENGTH_INFO,
  C_INLAY_JEWEL,
  C_UNLOAD_JEWEL,
  M_EQUIP_STRENGTH_INFO,
} from './messages';

/** Opens the windows that strengthen equipment and insert jewels, and sends their requests. */
export class EquipSystemController extends Controller {
  override listNotification(): void {
    // The data is a list whose first entry is the tab and whose remaining entries go to the panel
    // unchanged. If no panel is created, nothing is shown.
    this.addEventListener(EventName.OPEN_EQUIP_SYSTEM, ({ data: [tab, ...params] }) =>
      PopPanelManager.creatPanel('equipSystem.EquipSystemPanel')?.showPanel(tab, params),
    );
    this.addEventListener(EventName.OPEN_JEWEL_SELECT_PANEL, ({ data }) =>
      JewelSelectPanel.getInstance().show(data.jewelVo, data.propVo),
    );
    this.addEventListener(EventName.REQUEST_EQUIP_STRENGTH_INFO, ({ data }) =>
      this.socket.request(C_EQUIP_STRENGTH_INFO, data),
    );
    // The event's data is passed on whole, so its keys have to match the fields of the command.
    this.addEventListener(EventName.EQUIP_STRENGTH_SEND_CMD, ({ data }) => this.socket.request(C_EQUIP_STRENGTH, data));
    this.addEventListener(EventName.EQUIP_ONEKEY_STRENGTH, ({ data }) =>
      this.socket.request(C_EQUIP_ONEKEY_STRENGTH, data),
    );
    this.addEventListener(EventName.UNLOAD_JEWEL, ({ data }) => this.socket.request(C_UNLOAD_JEWEL, data));
    // The event carries objects, while the command takes ids, so the hero, piece and hole are
    // picked out here.
    this.addEventListener(EventName.INLAY_JEWEL, ({ data: { jewelVo, equipVo, jewelPropId } }) =>
      this.socket.request(C_INLAY_JEWEL, {
        heroId: equipVo.heroId,
        equipPropId: equipVo.id,
        hole: jewelVo.hole,
        jewelPropId,
      }),
    );
  }

  override registerMsgHandler(): void {
    // Unwraps the message, so listeners receive `info` itself.
    this.socket.addMsgListener(M_EQUIP_STRENGTH_INFO, ({ info }) =>
      this.dispatcherEvent(EventName.EQUIP_STRENGTH_VO_UPDATE, info),
    );
  }
}
