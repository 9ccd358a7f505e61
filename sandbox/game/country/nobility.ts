import { rowsOf } from '#content/tables';
import type { NobilityBonusRow } from '#country/nation/configs';
import type { Game } from '../Game';

const BONUSES = rowsOf<NobilityBonusRow>('nobilityBonus');

/** The factor by which the player's rank of nobility raises the yield of a resource. */
export function nobilityFactor(game: Game, resource: number): number {
  const bonuses = Object.values(BONUSES[game.player.jueweiLv.value]?.award ?? []);
  return 1 + (bonuses.find(({ tid }) => tid === resource)?.num ?? 0) / 100;
}
