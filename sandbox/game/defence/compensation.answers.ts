/*
 * Pays the player for defences that end with his city taken. Each such loss raises a stored count
 * and offers the panel, which is offered again on entering while something is owed. Claiming pays
 * for all the losses together and sets the count back to zero.
 */
import { MoneyId } from '#core/money/MoneyId';
import {
  C_MAP_ATTACKED_COMPENSATE_GET,
  M_MAP_ATTACKED_COMPENSATE_GET,
  M_MAP_ATTACKED_COMPENSATE_PANEL,
} from '#warmap/defence/messages';
import type { Amount } from '../bag/Bag';
import { giveItems } from '../bag/items';
import { WarRules } from '../cityWar/Wars';
import type { Game } from '../Game';
import { Refused } from '../refusal';
import { playerAsOwner } from '../warmap/tiles';

const GIFT: readonly Amount[] = [MoneyId.COPPER_COIN, MoneyId.FOOD, MoneyId.WOOD].map((tid) => ({ tid, count: 2000 }));

class Compensation {
  /** Lost defences that the player hasn't been paid for yet. */
  owed = 0;
}

export default function compensation(game: Game): void {
  // One gift for each loss: with 3 owed, each of the three goods comes to 3 * 2000 = 6000.
  const due = () => GIFT.map(({ tid, count }) => ({ tid, count: count * game.state(Compensation).owed }));
  const offer = () => game.state(Compensation).owed && game.send(M_MAP_ATTACKED_COMPENSATE_PANEL, { list: due() });

  game.rules(WarRules).afterBattle.push(({ defender }, isTaken) => {
    if (!isTaken || defender.id !== playerAsOwner(game).id) return;
    game.state(Compensation).owed++;
    offer();
  });
  game.onEnter(offer);
  game.on(C_MAP_ATTACKED_COMPENSATE_GET, () => {
    const errorCode = game.state(Compensation).owed ? 0 : Refused.CLAIMED;
    // The gift is worked out from `owed`, so it must be given before the count is cleared. With
    // nothing owed the claim gets an error code and no goods.
    if (!errorCode) giveItems(game, due());
    game.state(Compensation).owed = 0;
    game.send(M_MAP_ATTACKED_COMPENSATE_GET, { errorCode });
  });
}
