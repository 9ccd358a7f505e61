/*
 * Links the handbook's bus events to the socket and the socket's answers to the manager. Requests
 * go out from the events, while the three incoming messages are handled by
 * `OverlordManualManager`, which tells the open panel about new states itself.
 */
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { SystemIconID } from '#core/const/SystemIconID';
import { mayUse } from '#guide/functionOpen/mayUse';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import * as wire from './messages';
import { OverlordManualManager } from './OverlordManualManager';

export class OverlordManualController extends Controller {
  private readonly manual = OverlordManualManager.getInstance();

  override listNotification(): void {
    this.addEventListener(EventName.REQUEST_KING_MANUAL_DRAW, ({ data }) =>
      this.socket.request(wire.C_KING_MANUAL_DRAW, data),
    );
    // The check sits here, so whoever sends the event needn't know whether the player may use the
    // handbook yet.
    this.addEventListener(EventName.OPEN_OVERLORD_MANUAL_VIEW, () => {
      if (mayUse(SystemIconID.OVERLORD_MANUAL)) PopPanelManager.creatPanel('OverlordManualPanel', true);
    });
  }

  override registerMsgHandler(): void {
    const { socket, manual } = this;
    // The manager is passed as the receiver because its handlers are plain methods that use
    // `this`.
    socket.addMsgListener(wire.M_KING_MANUAL_DRAW, manual.onManualDrawHandler, manual);
    socket.addMsgListener(wire.M_KING_MANUAL_INFO, manual.onManualInfoHandler, manual);
    socket.addMsgListener(wire.M_KING_MANUAL_UPDATE, manual.onManualInfoUpdateHandler, manual);
  }

  override clear(): void {
    this.manual.lockAll();
  }
}
