/*
 * Sells the packs of the `specialFirstPay` table, each at most once, and shows the lifetime card
 * among them. The packs go through `sellPacks`, whereas the card's state is read from `Cards`. The
 * offers are sent on entering, followed by what has been bought, and the latter again after any
 * payment.
 */
import { rowsOf } from '#content/tables';
import { rechargeType } from '#pay/recharge/rechargeType';
import { LIFETIME_CARD, M_SPECIAL_FIRST_PAY_CFG, M_SPECIAL_FIRST_PAY_INFO } from '#pay/specialFirstPay/messages';
import { itemsOf } from '../bag/items';
import { Cards } from '../cards/cards';
import { onDeed } from '../deeds';
import { Event } from '../events/Event';
import type { Game } from '../Game';
import { sellPacks } from '../recharge/packs';

interface OfferRow {
  readonly name: string;
  readonly price: number;
  readonly oldPrice: number;
  readonly awards: Readonly<Record<number, number>>;
}

/**
 * The id comes from the row's key, and the limit of 1 is the same for all offers.
 */
const OFFERS = (Object.entries(rowsOf('specialFirstPay')) as [string, OfferRow][]).map(([id, row]) => ({
  ...row,
  id: Number(id),
  awards: itemsOf(row.awards),
  limit: 1,
}));
/** The id of the pack that is the lifetime card. The feature `cards` sells it, as the good `CARD_ITEM`. */
const CARD = 4;
const CARD_ITEM = '1';

export default function specialFirstPay(game: Game): void {
  // Reads `packs`, which is set below, so it can't be called before that.
  const tell = () =>
    game.send(M_SPECIAL_FIRST_PAY_INFO, {
      buyList: [
        ...packs.list().map(({ id, bought }) => ({ type: id, value: bought })),
        { type: CARD, value: Number(game.state(Cards).hasLifetime) },
      ],
    });
  // The card is left out here, and `tell` adds its state to the list by hand.
  const packs = sellPacks(game, new Event(game, {}), {
    type: rechargeType.SPECIAL_FIRST_PAY,
    rows: OFFERS.filter(({ id }) => id !== CARD),
  });

  game.onEnter(() => {
    game.send(M_SPECIAL_FIRST_PAY_CFG, {
      itemList: OFFERS.map(({ id, awards, limit, oldPrice }) => ({
        id,
        itemId: id === CARD ? CARD_ITEM : `${id}`,
        limitBuy: limit,
        type: id === CARD ? LIFETIME_CARD : 1,
        awardList: awards,
        awardListShow: awards,
        oldPrice: oldPrice * 100,
      })),
    });
    tell();
  });
  // The card is also sold elsewhere, so any payment may change the state.
  onDeed(game, ({ kind }) => kind === 'pay' && tell());
}
