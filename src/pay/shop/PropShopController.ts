import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { PopPanelManager } from '#ui/window/PopPanelManager';

export class PropShopController extends Controller {
  override listNotification(): void {
    this.addEventListener(EventName.OPEN_PROP_SHOP_USE_VIEW, ({ data }) =>
      PopPanelManager.creatPanel('propShop.PropShopUseView')?.showPanel(data.list, data.type),
    );
  }
}
