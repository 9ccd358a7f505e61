/*
 * Opens the window for setting up armies when the bus asks for it, at the army whose number the
 * event carries.
 */
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { PopPanelManager } from '#ui/window/PopPanelManager';

export class ZhengbaEmbattleController extends Controller {
  override listNotification(): void {
    this.addEventListener(EventName.OPEN_ZHENGBA_EMBATTLE_PANEL, ({ data }) =>
      PopPanelManager.creatPanel('ZhengbaEmbattlePanel')?.showPanel(data.embattleId),
    );
  }
}
