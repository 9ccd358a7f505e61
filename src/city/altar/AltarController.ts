import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { SystemIconID } from '#core/const/SystemIconID';
import { attempt } from '#core/wire/Attempt';
import { mayUse } from '#guide/functionOpen/mayUse';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { AltarManager } from './AltarManager';
import { C_ALTAR, C_ALTAR_INFO, M_ALTAR, M_ALTAR_INFO } from './messages';

export class AltarController extends Controller {
  override listNotification(): void {
    this.addEventListener(EventName.SHOW_ALTAR_PANEL, () => {
      if (mayUse(SystemIconID.MAIN_CITY_ALTER)) PopPanelManager.creatPanel('altar.AltarPanel', true);
    });
  }

  override registerMsgHandler(): void {
    this.socket.addMsgListener(M_ALTAR_INFO, (message) => {
      AltarManager.getInstance().updateAlterInfoMsg(message);
      this.dispatcherEvent(EventName.UPDATE_ALTAR_INFO);
    });
    this.socket.addMsgListener(M_ALTAR, (message) => this.dispatcherEvent(EventName.SHOW_ALTAR_BUY_AWARD, message));
  }

  /** Asks for the altar's state at the start, as the building's red dot needs it before the window is opened. */
  override gameStartCallBack(): void {
    this.sendAltarInfoCMD();
  }

  sendAltarInfoCMD(): void {
    this.socket.request(C_ALTAR_INFO);
  }

  /** Ignores a second tap until the answer has come. The second offering may cost more than the price that is shown. */
  sendAltarBuyCMD(propId: number): void {
    attempt(C_ALTAR, { id: propId }).until(M_ALTAR);
  }
}
