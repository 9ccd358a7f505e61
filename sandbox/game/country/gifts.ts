/*
 * Keeps the player's store of nation gifts and says what each kind of gift can contain. A new gift
 * takes the next number, is stored with an end time one day ahead, and is sent to the client as a
 * list of one.
 */
import { MoneyId } from '#core/money/MoneyId';
import { M_COUNTRY_GIFT_ADD } from '#country/nation/messages';
import type { Amount } from '../bag/Bag';
import type { Game } from '../Game';
import { DAY } from '../time';
import { LEVELS, nationOf } from './Nation';

export const GiftItem = { FROM_ALLY: 7604002, FROM_TREASURY: 7604003 } as const;

/** What the gifts of each kind can contain. A gift gives one of these. */
export const CONTENTS: Readonly<Record<number, readonly Amount[]>> = {
  [GiftItem.FROM_ALLY]: [MoneyId.COPPER_COIN, MoneyId.FOOD, MoneyId.WOOD].map((tid) => ({ tid, count: 3000 })),
  [GiftItem.FROM_TREASURY]: [{ tid: MoneyId.GOLD_COIN, count: 50 }],
};

export interface Gift {
  readonly giftId: number;
  readonly giftItemId: number;
  readonly endTime: number;
  awardList?: Amount[];
}

export class NationGifts {
  all: Gift[] = [];
  lastId = 0;
  openedToday = 0;
}

/**
 * Drops the gift silently when the store already holds gift_store_max gifts for the nation's
 * level. A level without a row counts as room for 0. Numbers start at 1, because lastId is raised
 * before it is used.
 */
export function giveNationGift(game: Game, giftItemId: number): void {
  const gifts = game.state(NationGifts);
  if (gifts.all.length >= (LEVELS[nationOf(game).level]?.gift_store_max ?? 0)) return;
  const gift = { giftId: ++gifts.lastId, giftItemId, endTime: game.now() + DAY };
  gifts.all.push(gift);
  game.send(M_COUNTRY_GIFT_ADD, { list: [gift] });
}
