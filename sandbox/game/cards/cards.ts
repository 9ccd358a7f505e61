// The player's payment cards, as far as other features need them.
import { rowsOf } from '#content/tables';
import { M_PERMANENT_CARD_INFO } from '#pay/cards/messages';
import type { Game } from '../Game';
import { midnightOf } from '../time';

const INCOME_BONUS = new Map(rowsOf<{ num: [tid: number, bonus: number][] }>('sysParam')[874]?.num);
const MARKET_RATE = 0.8;

export class Cards {
  hasLifetime = false;
  /** The midnight before the last claim of the lifetime card's reward. */
  lifetimeClaimed = 0;
  weekEnd = 0;
  diyTier = 0;
  diyEnd = 0;
}

export function tellLifetimeCard(game: Game): void {
  const { hasLifetime, lifetimeClaimed } = game.state(Cards);
  game.send(M_PERMANENT_CARD_INFO, {
    state: Number(hasLifetime),
    isGot: Number(lifetimeClaimed === midnightOf(game.now())),
  });
}

export const marketPrice = (game: Game, price: number): number =>
  game.state(Cards).hasLifetime ? Math.ceil(price * MARKET_RATE) : price;

/** The factor by which the week card raises the campaign's income of an item. */
export const incomeRate = (game: Game, tid: number): number =>
  game.state(Cards).weekEnd > game.now() ? 1 + (INCOME_BONUS.get(tid) ?? 0) / 10000 : 1;
