import { rowsOf } from '#content/tables';
import type { NobilityBonusRow } from '#country/nation/configs';
import type { Game } from '../Game';

const BONUSES = rowsOf<NobilityBonusRow>('nobilityBonus');

/** By how much the player's rank of nobility multiplies the yield of a resource. */
export function nobilityFactor(game: Game, resource: number): number {
  const bonuses = Object.values(BONUSES[game.player.jueweiLv.value]?.award ?? []);
  return 1 + (bonuses.find(({ tid }) => tid === resource)?.num ?? 0) / 100;
}
