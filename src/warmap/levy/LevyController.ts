import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { PopPanelManager } from '#ui/window/PopPanelManager';

/** The window's side of a levy; the socket's is `NationCityController`. */
export class LevyController extends Controller {
  override listNotification(): void {
    this.addEventListener(EventName.OPEN_LEVY_PANEL, ({ data: { posX, posY } }) => {
      PopPanelManager.creatPanel('warMap.MapLevyPanel')?.showPanel(posX, posY);
      // A city that has never been in sight has no record yet.
      this.dispatcherEvent(EventName.MAP_LEVY_LIST_SEND);
    });
    this.addEventListener(EventName.CLOSE_MAP_LEVY_PANEL, () => PopPanelManager.closePanel('warMap.MapLevyPanel'));
  }
}
