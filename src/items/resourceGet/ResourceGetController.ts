import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { PopPanelManager } from '#ui/window/PopPanelManager';

const PANEL = 'resourceGet.ResourceGetPanel';

/** Opens and closes the window that lists ways to get a resource. */
export class ResourceGetController extends Controller {
  override listNotification(): void {
    this.addEventListener(EventName.OPEN_RESOURCE_GET_PANEL, ({ data: type }) =>
      PopPanelManager.creatPanel(PANEL)?.showTabByType(type),
    );
    this.addEventListener(EventName.CLOSE_RESOURCE_GET_PANEL, () => PopPanelManager.closePanel(PANEL));
  }
}
