import { EXPEDITION_TOKEN } from '#pve/campaign/data/constants';
import type { Amount } from '../bag/Bag';
import { addItems, owned } from '../bag/items';
import { Campaign } from '../campaign/Campaign';
import type { Game } from '../Game';

/** Gives the awards, but only as many expedition tokens as there is room for. Returns what has been given. */
export function addWithinTokenLimit(game: Game, awards: readonly Amount[]): Amount[] {
  const room = (game.state(Campaign).furthest?.expedition_max ?? 0) - owned(game, EXPEDITION_TOKEN);
  const given = awards
    .map(({ tid, count }) => ({ tid, count: tid === EXPEDITION_TOKEN ? Math.min(count, room) : count }))
    .filter(({ count }) => count > 0);
  addItems(game, given);
  return given;
}
