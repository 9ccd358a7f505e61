// The button beside an item that speeds up: it uses one, or leads to where there are some.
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

/** Opens the shop's offer; without one the player learns where else the item is found. */
export function obtainItem(
  tid: number,
  offer: PricedGood | null = PropShopManager.getInstance().fastBuyOffer(tid),
): void {
  if (offer) GameDispatcher.send(EventName.OPEN_PROPSHOPBUY_VIEW, offer);
  else MoneyUtil.showShortage(tid, 1);
}
