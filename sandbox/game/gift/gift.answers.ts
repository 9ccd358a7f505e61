/*
 * Exchanges items whose content the player chooses for the reward he picked, one reward for each
 * item.
 */
import { C_GIFT_SELECT } from '#items/gift/messages';
import { PROPS } from '../bag/Bag';
import { charge, giveItems } from '../bag/items';
import { reportDeed } from '../deeds';
import type { Game } from '../Game';
import { need, Refused } from '../refusal';

/** The `effect` of an item whose content is chosen. */
const CHOICE = 18;

export default function gift(game: Game): void {
  game.on(C_GIFT_SELECT, ({ tid, count, index }) => {
    const row = PROPS[tid];
    // A count below 1, an item with another effect or an index without a reward is refused before
    // anything is charged.
    const reward = need(count > 0 && row?.effect === CHOICE && row.effectParam?.[index.value], Refused.UNUSABLE);
    charge(game, [{ tid, count }]);
    giveItems(game, [{ tid: reward, count }]);
    reportDeed(game, 'useItem', { count, of: tid });
  });
}
