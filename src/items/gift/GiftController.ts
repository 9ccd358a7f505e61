/*
 * Opens the gift window when the event asks for it, passing on the gift's tid and the number to
 * open.
 */
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { PopPanelManager } from '#ui/window/PopPanelManager';

export class GiftController extends Controller {
  override listNotification(): void {
    this.addEventListener(EventName.OPEN_GIFT_SELECT_PANEL, ({ data: { tid, num } }) =>
      PopPanelManager.creatPanel('GiftSelectPanel')?.show(tid, num),
    );
  }
}
