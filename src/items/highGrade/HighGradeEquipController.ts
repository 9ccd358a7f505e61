/*
 * Connects the windows for treasures and war horses with the server. Events that open a window
 * create it by name and pass their data on, and request events become socket commands. Answers
 * come back as messages and are sent out again as callback events, so the windows need not know
 * the socket.
 */
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import {
  C_HIGH_GRADE_EQUIP_UPGRADE,
  C_HIGH_GRADE_EQUIP_UPSTAR,
  M_HIGH_GRADE_EQUIP_UPGRADE,
  M_HIGH_GRADE_EQUIP_UPSTAR,
} from './messages';

export class HighGradeEquipController extends Controller {
  /**
   * The optional call skips showing when `creatPanel` yields no window.
   */
  override listNotification(): void {
    this.addEventListener(EventName.OPEN_HIGH_GRADE_EQUIP_PANEL, ({ data: { index, params } }) =>
      PopPanelManager.creatPanel('highGradeEquip.HighGradeEquipPanel')?.showPanel(index, params),
    );
    this.addEventListener(EventName.OPEN_HIGH_GRADE_EQUIP_UPSTAR_SUCCESS_PANEL, ({ data }) =>
      PopPanelManager.creatPanel('highGradeEquip.HighGradeEquipUpStarSuccessPanel')?.showPanel(data),
    );
    this.addEventListener(EventName.OPEN_HIGH_GRADE_EQUIP_UPSTAR_DETAIL_PANEL, ({ data }) =>
      PopPanelManager.creatPanel('highGradeEquip.HighGradeEquipUpStarDetailPanel')?.showPanel(data),
    );
    this.addEventListener(EventName.OPEN_HIGH_GRADE_EQUIP_UPGRADE_ATTR_DETAIL_PANEL, ({ data }) =>
      PopPanelManager.creatPanel('highGradeEquip.HighGradeEquipUpGradeAttrDetailPanel')?.showPanel(data),
    );
    this.addEventListener(EventName.REQUEST_HIGH_GRADE_EQUIP_UPGRADE, ({ data }) =>
      this.socket.request(C_HIGH_GRADE_EQUIP_UPGRADE, data),
    );
    this.addEventListener(EventName.REQUEST_HIGH_GRADE_EQUIP_UPSTAR, ({ data }) =>
      this.socket.request(C_HIGH_GRADE_EQUIP_UPSTAR, data),
    );
  }

  /**
   * Messages are passed on unchanged; whoever listens to the callback events does the updating.
   */
  override registerMsgHandler(): void {
    this.socket.addMsgListener(M_HIGH_GRADE_EQUIP_UPGRADE, (message) =>
      this.dispatcherEvent(EventName.HIGH_GRADE_EQUIP_UPGRADE_CALLBACK, message),
    );
    this.socket.addMsgListener(M_HIGH_GRADE_EQUIP_UPSTAR, (message) =>
      this.dispatcherEvent(EventName.HIGH_GRADE_EQUIP_UPSTAR_CALLBACK, message),
    );
  }

  /**
   * Only looks the window up and does not create it; a window that is not found counts as closed.
   */
  getIsHighGradeEquipPanelOpen(): boolean {
    return PopPanelManager.getPanel('highGradeEquip.HighGradeEquipPanel')?.isPop ?? false;
  }
}
