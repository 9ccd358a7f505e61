import type { Game } from '../Game';
import type { Rival } from '../rivals';
import { homeOf, tileAt } from '../warmap/tiles';
import { isUnderTruce } from './cities';
import { declareWar, rivalsNear, sendRival } from './course';
import { incomingWars, WarRules } from './Wars';

/** Time enough to read the warning, man the wall and call for help. */
export const WARNING_SECONDS = 90;

/**
 * Makes this enemy attack the player. Without one, it is the nearest enemy who isn't on his way yet. During a truce
 * nobody comes.
 */
export function attackPlayer(game: Game, enemy?: Rival): void {
  const city = tileAt(game, homeOf(game));
  const isFree = ({ id, camp }: Rival) =>
    camp !== game.player.camp.value && incomingWars(game).every(({ attacker }) => attacker.id !== id);
  const attacker = enemy ?? rivalsNear(game, city, isFree)[0];
  if (!attacker || !isFree(attacker) || isUnderTruce(game, city)) return;
  for (const scout of game.rules(WarRules).scouts) scout(attacker);
  sendRival(game, declareWar(game, attacker, city, WARNING_SECONDS), attacker);
}
