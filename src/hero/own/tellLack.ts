/*
 * Says what an upgrade lacks and then leads the player to it: to an offer of the item, to the
 * shop, or to the item's tips.
 */
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { ColorUtil } from '#core/color/ColorUtil';
import { PropShopType } from '#core/const/PropShopType';
import { PropManager } from '#items/prop/PropManager';
import { offerItem } from '#items/shortage/offerItem';
import { ItemNotEnoughShowManager } from '#ui/getWay/ItemNotEnoughShowManager';
import { Message } from '#ui/message/Message';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import type { Lack } from './HeroManager';

const TEXT_SHORT = 57015;

/** Says why an upgrade can't be had, and shows where to get what is missing. */
export function tellLack({ text, item, otherwise }: Lack): void {
  if (text) Message.show(text);
  if (!item) return;
  const { tid } = item;
  const config = PropManager.getInstance().getPropConfigData(tid);
  // A text from the caller has already been shown, so the item's name is told just when there was
  // none. Without a row for the item there is no name, and so no message.
  if (!text && config) {
    const name = HtmlUtil.color(config.name, ColorUtil.getPropColor(config.color));
    Message.say(TEXT_SHORT, name);
  }
  // An item known to `ItemNotEnoughShowManager` goes to `offerItem` even if the caller named
  // another way.
  if (!otherwise || ItemNotEnoughShowManager.isItemNotEnoughShow(tid)) offerItem(item);
  else if (otherwise === 'shop')
    GameDispatcher.send(EventName.OPEN_BUY_VIEW_BY_ID, { id: tid, type: PropShopType.PROP });
  else GameDispatcher.send(EventName.TIPS_SHOW_GOODS_TIPS_BY_TID, { tid, count: 1 });
}
