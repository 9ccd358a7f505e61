/*
 * Connects the shop to the rest of the game when it is imported: the calls at the top level hand
 * the controller, the windows, the store's tag, the tables, the icon and the jump to their
 * registries. The data of the table `shop` goes to the same `PropShopManager` instance that
 * supplies the rows of `shopPage`.
 */
import { registerController } from '#core/app/controllers';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { registerRows, registerTable } from '#core/config/tables';
import { HandlerType } from '#core/const/HandlerType';
import { PropShopType } from '#core/const/PropShopType';
import { SystemIconID } from '#core/const/SystemIconID';
import { registerTag } from '#engine/theme/tags';
import { registerIcon } from '#guide/functionOpen/icons';
import { registerJump } from '#guide/functionOpen/jumps';
import { registerWindow } from '#ui/window/windows';
import { PropShopBuyView } from './PropShopBuyView';
import type { ShopRow } from './PropShopConfigVo';
import { PropShopController } from './PropShopController';
import { PropShopManager } from './PropShopManager';
import { PropShopPanel } from './PropShopPanel';
import { PropShopRefreshView } from './PropShopRefreshView';
import { PropShopUseView } from './PropShopUseView';

/**
 * Gives each window's name the type of its class. The keys have to match the names that are
 * registered below.
 */
declare module '#ui/window/windows' {
  interface Windows {
    'propShop.PropShopBuyView': PropShopBuyView;
    'propShop.PropShopPanel': PropShopPanel;
    'propShop.PropShopUseView': PropShopUseView;
  }
}

registerController(PropShopController);
registerWindow('propShop.PropShopBuyView', PropShopBuyView);
registerWindow('propShop.PropShopPanel', PropShopPanel);
registerWindow('propShop.PropShopUseView', PropShopUseView);
registerTag('PropShopRefreshView', PropShopRefreshView);
registerTable('shop', (table: Record<string, ShopRow>) => PropShopManager.getInstance().parseConfigData(table));
registerRows('shopPage', () => PropShopManager.getInstance().pages);
registerIcon(SystemIconID.MALL_ICON);
// A missing page gives `NaN`, and `NaN || undefined` is `undefined`, so `openShop` is called
// without a page and not with an invalid number. A jump to `FAST_BUY` without an item also goes to
// `openShop`.
registerJump(HandlerType.OPEN_PROPSHOP, ([page], itemId) => {
  // Goods for quick purchases have no tab in the shop window, so their dialog is opened.
  if (page === PropShopType.FAST_BUY && itemId) {
    GameDispatcher.send(EventName.OPEN_BUY_VIEW_BY_ID, { id: itemId, type: page });
  } else PropShopController.getInstance().openShop(Number(page) || undefined, itemId);
});
