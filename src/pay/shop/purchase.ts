// Buying a good of the shop. Every cell and dialog that sells one uses these functions.

import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { ColorUtil } from '#core/color/ColorUtil';
import { MoneyType } from '#core/money/MoneyType';
import { MoneyUtil } from '#core/money/MoneyUtil';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { attempt } from '#core/wire/Attempt';
import { BagManager } from '#items/bag/BagManager';
import { PropConst } from '#items/prop/PropConst';
import { ResourceGetManager } from '#items/resourceGet/ResourceGetManager';
import { Message } from '#ui/message/Message';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import { M_SHOP_ERROR } from './messages';
import type { PropShopConfigVo } from './PropShopConfigVo';
import { type BuyLimit, PropShopManager } from './PropShopManager';
import { TEXT_SOLD_OUT } from './texts';

const TEXT_BOUGHT = 53007;
const TEXT_LOCKED = 7602103;
const LIMIT_TEXTS = { day: 7602104, week: 7602105, month: 7602106, cycle: 7602107, all: 7602108 };

const text = LanguageUtil.getLanguage;

export const tellBought = (name: string, count: number): void => Message.say(TEXT_BOUGHT, name, count);

/** Markup with the number of purchases that are left, or the condition that the player doesn't meet. */
export function goodLimitText(good: PropShopConfigVo): string {
  const shop = PropShopManager.getInstance();
  if (shop.isLocked(good)) return HtmlUtil.color(good.conditionDesc || text(TEXT_LOCKED), ColorUtil.RED_STR);
  const limit = shop.limitOf(good);
  return limit ? limitLeftText(limit) : '';
}

/** The same text for shops that count their purchases themselves. */
export const limitLeftText = ({ period, left, most }: BuyLimit): string =>
  text(LIMIT_TEXTS[period], HtmlUtil.color(`${left}/${most}`, left ? ColorUtil.GREEN_STR : ColorUtil.RED_STR));

/** Returns false if the good's condition or limits forbid a purchase, and tells the player why. */
export function mayBuy(good: PropShopConfigVo): boolean {
  const shop = PropShopManager.getInstance();
  if (shop.isLocked(good)) Message.show(good.conditionDesc || text(TEXT_LOCKED));
  else if (shop.getHasReachMaxLimitCount(good)) Message.say(TEXT_SOLD_OUT);
  else return true;
  return false;
}

/** Whether the item is used as soon as it is bought, since it only gives experience or a resource. */
export const isOpenedAtOnce = (tid: number): boolean =>
  PropConst.expItemIdList.includes(tid) || ResourceGetManager.getInstance().autoUseList.includes(tid);

/**
 * Call this for a tap on a good's button. For a price in gold it always opens the dialog, so that no single tap spends
 * gold.
 */
export function tapGood(good: PropShopConfigVo): void {
  if (good.isBatchPurchase === 1 || good.payType === MoneyType.GOLD_COIN_CONFIG) {
    GameDispatcher.send(EventName.OPEN_PROPSHOPBUY_VIEW, good);
  } else buyShopGood(good);
}

/**
 * Checks the price and the limits, buys the good and tells the player the result. `type` is the kind of purchase, which
 * is sent to the server.
 */
export function buyShopGood(good: PropShopConfigVo, count = 1, onBought?: () => void, type = 1): void {
  if (!mayBuy(good) || !MoneyUtil.judgeMeetMoneyCount(good.payType, good.propPrice * count)) return;
  const items = good.itemCount * count;
  const purchase = attempt(EventName.SEND_PROPSHOP_BUY, { id: good.id, count, type });
  if (!purchase.isSent) return;
  useOnArrival(true, good.propId, items);
  purchase
    .until(EventName.GET_PROPSHOP_SUCCESS, ({ data }) => data.id === good.id)
    .unless(M_SHOP_ERROR)
    // After a failure no items arrive. The next change of the bag would then use items that the player had before.
    .failed(() => useOnArrival(false, good.propId, 0))
    .done(() => {
      tellBought(good.propName, items);
      onBought?.();
    });
}

function useOnArrival(flag: boolean, tid: number, count: number): void {
  const bag = BagManager.getInstance();
  if (PropConst.useAfterBuyList.includes(tid)) bag.setUseItemAfterBuy(flag, tid, count);
  else if (PropConst.expItemIdList.includes(tid)) bag.setExpItemBuyData(flag, tid, count);
  else if (isOpenedAtOnce(tid)) bag.setResourceGetBuyData(flag, tid, count);
}
