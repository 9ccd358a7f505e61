import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { PropShopType } from '#core/const/PropShopType';
import { MoneyUtil } from '#core/money/MoneyUtil';
import { PropShopManager } from '#pay/shop/PropShopManager';
import type { Cost } from '#ui/cost/price';
import { ItemNotEnoughShowManager } from '#ui/getWay/ItemNotEnoughShowManager';
import { ResourceGetConst } from '../resourceGet/ResourceGetConst';

/** The shop pages that can sell the item at once. */
const PAGES = [PropShopType.FAST_BUY, PropShopType.PROP];

const { send } = GameDispatcher;

/** Opens the item's own list of ways to get it. For an item without such a list, `other` runs. */
const listOr =
  (other: (item: Cost) => void) =>
  (item: Cost): void => {
    const { tid, count } = item;
    if (!ItemNotEnoughShowManager.isItemNotEnoughShow(tid)) other(item);
    else send(EventName.OPEN_ITEM_NOT_ENOUGH_PANEL, { itemId: tid, needCount: count });
  };

const showTips = ({ tid }: Cost) => send(EventName.TIPS_SHOW_GOODS_TIPS_BY_TID, { tid, count: 1 });

/** What opens for a player who lacks an item. */
export const ways = {
  /** Opens whatever sells or gives the item, or its tips if nothing does. */
  anywhere: listOr((item) => {
    const { tid, count } = item;
    const resource = ResourceGetConst.getTypeByMoneyType(MoneyUtil.changeIdToType(tid));
    const type = PAGES.find((page) => PropShopManager.getInstance().getPropShopInfoByPropId(page, tid));
    if (resource) send(EventName.OPEN_RESOURCE_GET_PANEL, resource);
    else if (type) {
      const needCount = Math.max(1, count - MoneyUtil.getItemCountbytid(tid));
      send(EventName.OPEN_BUY_VIEW_BY_ID, { id: tid, type, needCount });
    } else showTips(item);
  }),
  shop: listOr(({ tid }) => send(EventName.OPEN_BUY_VIEW_BY_ID, { id: tid, type: PropShopType.PROP })),
  tips: listOr(showTips),
};

export type Way = keyof typeof ways;
