/*
 * Links the bus and the socket for advancing a piece. Events from the bus open the window or
 * become commands. The answers go the other way: a preview is stored in `EquipAdvanceManager`,
 * which announces it, while a success goes straight out as an event.
 */
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { EquipAdvanceManager } from './EquipAdvanceManager';
import { C_EQUIP_ADVANCE, C_NEXT_EQUIP_DATA, M_EQUIP_ADVANCE, M_NEXT_EQUIP_DATA } from './messages';

const PANEL = 'equipAdvance.EquipAdvancePanel';

export class EquipAdvanceController extends Controller {
  override listNotification(): void {
    this.addEventListener(EventName.OPEN_EQUIP_ADVANCE_PANEL, ({ data }) =>
      PopPanelManager.creatPanel(PANEL)?.showPanel(data),
    );
    this.addEventListener(EventName.REQUEST_NEXT_EQUIP_DATA, ({ data }) =>
      this.socket.request(C_NEXT_EQUIP_DATA, data),
    );
    this.addEventListener(EventName.REQUEST_EQUIP_ADVANCE, ({ data }) => this.socket.request(C_EQUIP_ADVANCE, data));
  }

  override registerMsgHandler(): void {
    this.socket.addMsgListener(M_NEXT_EQUIP_DATA, ({ equipData }) =>
      EquipAdvanceManager.getInstance().updateNextEquipData(equipData),
    );
    // The event has shorter names than the message: `equipId` becomes `id`, and `equipTId` becomes
    // `tId`.
    this.socket.addMsgListener(M_EQUIP_ADVANCE, ({ equipId: id, equipTId: tId, heroId }) =>
      this.dispatcherEvent(EventName.EQUIP_ADVANCE_SUCCESS, { id, tId, heroId }),
    );
  }

  getIsEquipAdvancePanelOpen(): boolean {
    // If there is no such panel, it counts as closed.
    return PopPanelManager.getPanel(PANEL)?.isPop ?? false;
  }
}
