// The button next to an item that saves time. It uses one item, or leads to where the player can get some.
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { MoneyUtil } from '#core/money/MoneyUtil';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { TEXT_BUY } from '#core/text/words';
import { type PricedGood, PropShopManager } from '#pay/shop/PropShopManager';
import type { SimpleButton } from '../button/SimpleButton';

const TEXT_USE = 30009;
const TEXT_OBTAIN = 2105;
const BUY_SKIN = 'skin_button_json.skin_button_5_png';
const USE_SKIN = 'skin_button_json.skin_button_4_png';

export function dressItemButton(button: SimpleButton, owned: number, offer: PricedGood | null): void {
  button.source = owned ? USE_SKIN : BUY_SKIN;
  button.label = LanguageUtil.getLanguage(owned ? TEXT_USE : offer ? TEXT_BUY : TEXT_OBTAIN);
}

/** Opens the shop's offer for an item. If the shop doesn't sell it, shows the other ways to get it. */
export function obtainItem(
  tid: number,
  offer: PricedGood | null = PropShopManager.getInstance().fastBuyOffer(tid),
): void {
  if (offer) GameDispatcher.send(EventName.OPEN_PROPSHOPBUY_VIEW, offer);
  else MoneyUtil.showShortage(tid, 1);
}
