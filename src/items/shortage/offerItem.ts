import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { PropShopType } from '#core/const/PropShopType';
import { MoneyUtil } from '#core/money/MoneyUtil';
import { PropShopManager } from '#pay/shop/PropShopManager';
import type { Cost } from '#ui/cost/price';
import { ItemNotEnoughShowManager } from '#ui/getWay/ItemNotEnoughShowManager';
import { ResourceGetConst } from '../resourceGet/ResourceGetConst';

/** Pages that sell on the spot what a player has just found missing. */
const PAGES = [PropShopType.FAST_BUY, PropShopType.PROP];

/** Shows where the player gets an item that he is short of; the tips are for one that nobody offers. */
export function offerItem({ tid, count }: Cost): void {
  if (ItemNotEnoughShowManager.isItemNotEnoughShow(tid)) {
    GameDispatcher.send(EventName.OPEN_ITEM_NOT_ENOUGH_PANEL, { itemId: tid, needCount: count });
    return;
  }
  const resource = ResourceGetConst.getTypeByMoneyType(MoneyUtil.changeIdToType(tid));
  const type = PAGES.find((page) => PropShopManager.getInstance().getPropShopInfoByPropId(page, tid));
  if (resource) GameDispatcher.send(EventName.OPEN_RESOURCE_GET_PANEL, resource);
  else if (type) {
    const needCount = Math.max(1, count - MoneyUtil.getItemCountbytid(tid));
    GameDispatcher.send(EventName.OPEN_BUY_VIEW_BY_ID, { id: tid, type, needCount });
  } else GameDispatcher.send(EventName.TIPS_SHOW_GOODS_TIPS_BY_TID, { tid, count: 1 });
}
