import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import type { LumEvent } from '#core/bus/LumEvent';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import type { ResourceGetPanel } from './ResourceGetPanel';

const PANEL = 'resourceGet.ResourceGetPanel';

/** Opens and closes the window with ways to get resources, for whoever is short of one. */
export class ResourceGetController extends Controller {
  override listNotification(): void {
    this.addEventListener(EventName.OPEN_RESOURCE_GET_PANEL, ({ data: type }: LumEvent<number>) =>
      PopPanelManager.creatPanel<ResourceGetPanel>(PANEL)?.showTabByType(type),
    );
    this.addEventListener(EventName.CLOSE_RESOURCE_GET_PANEL, () => PopPanelManager.closePanel(PANEL));
  }
}
