import { CURRENCIES } from '#core/money/currencies';
import { MoneyId } from '#core/money/MoneyId';
import { M_BAG_AWARD, M_BAG_UPDATE } from '#items/bag/messages';
import type { Amount } from './Bag';
import type { Game } from './Game';
import { changePlayer } from './player';

/** The player's data has the experience for heroes, which no currency has. */
const fieldOf = (tid: number) => (tid === MoneyId.GENERALS_EXP ? 'heroExp' : CURRENCIES[tid]?.owned);

/** Gives the player items and currencies, and has the client show them. */
export function giveItems(game: Game, awards: readonly Amount[]): void {
  const { player, bag } = game.world;
  const changed = awards.flatMap((award) => {
    const field = fieldOf(award.tid);
    if (!field) return bag.put(award);
    const before = player?.[field as 'goldCoin' | 'curPower'];
    if (before !== undefined) changePlayer(game, { [field]: Number(before) + award.count });
    return [];
  });
  if (changed.length) game.send(M_BAG_UPDATE, { props: changed });
  if (awards.length) game.send(M_BAG_AWARD, { awardList: awards });
}
