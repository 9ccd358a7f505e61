/*
 * Turns the bus event for the truce tokens into an opened panel, so that senders needn't import
 * the panel.
 */
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { PopPanelManager } from '#ui/window/PopPanelManager';

export class TruceController extends Controller {
  override listNotification(): void {
    this.addEventListener(EventName.OPEN_MAP_TRUCE_TOKEN_PANEL, () =>
      PopPanelManager.creatPanel('warMap.MapTruceTokenPanel')?.open(),
    );
  }
}
