import { CURRENCIES } from '#core/money/currencies';
import { MoneyId } from '#core/money/MoneyId';
import { M_BAG_AWARD, M_BAG_DELETE, M_BAG_UPDATE } from '#items/bag/messages';
import { Att64Type, M_STORE_HERO_EXP_UPDATE } from '#maincity/level/messages';
import type { Amount } from './Bag';
import type { Game } from './Game';
import { changePlayer } from './player';

/** The player's data has the experience for heroes, which no currency has. */
const fieldOf = (tid: number) => (tid === MoneyId.GENERALS_EXP ? 'heroExp' : CURRENCIES[tid]?.owned);

/** Gives the player items and currencies, and has the client show them. */
export function giveItems(game: Game, awards: readonly Amount[]): void {
  addItems(game, awards);
  if (awards.length) game.send(M_BAG_AWARD, { awardList: awards });
}

/** Takes a price from the player; false, and nothing taken, when he can't pay all of it. */
export function charge(game: Game, price: readonly Amount[]): boolean {
  const { player, bag } = game.world;
  const owned = (tid: number) => {
    const field = fieldOf(tid);
    return field ? Number(player?.[field as 'goldCoin']) : (bag.find(tid)?.count ?? 0);
  };
  if (price.some(({ tid, count }) => owned(tid) < count)) return false;
  for (const { tid, count } of price.filter(({ count }) => count > 0)) {
    const left = fieldOf(tid) ? null : bag.take(bag.find(tid)!.id, count);
    if (!left) addItems(game, [{ tid, count: -count }]);
    else if (left.count) game.send(M_BAG_UPDATE, { props: [left] });
    else game.send(M_BAG_DELETE, { ids: [left.id] });
  }
  return true;
}

/** Gives them without a word, where the client shows them in a way of its own. */
export function addItems(game: Game, awards: readonly Amount[]): void {
  const { player, bag } = game.world;
  const changed = awards.flatMap((award) => {
    const field = fieldOf(award.tid);
    if (!field) return bag.put(award);
    const before = player?.[field as 'goldCoin' | 'curPower'];
    if (before === undefined) return [];
    const now = Number(before) + award.count;
    changePlayer(game, { [field]: now });
    if (field === 'heroExp') {
      game.send(M_STORE_HERO_EXP_UPDATE, { att64MsgVoArr: [{ type: Att64Type.STORE_HERO_EXP, value64: now }] });
    }
    return [];
  });
  if (changed.length) game.send(M_BAG_UPDATE, { props: changed });
}
