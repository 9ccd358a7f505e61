// Rates that talents change. The client shows them before a fight and in a village.
import { rowsOf } from '#content/tables';
import type { NewcomerBuffRow } from '#core/app/NewcomerBuffVo';
import type { Rate } from '#warmap/point/rates';
import { isMerged } from '../countryCity/cities';
import type { Game } from '../Game';
import { parameter } from '../parameter';
import { Talents } from './Talents';

export { Rates } from '#warmap/point/rates';

const BUFFS = rowsOf<NewcomerBuffRow>('newcomerBuff');
/**
 * The number is a parameter id. Its value is added to the creation time, so it must be in the unit
 * of game.now().
 */
const PARAM_BUFF_TIME = 1176;
const WHOLE = 10_000;

/**
 * A newcomer buff replaces the base value, while talents add to either. A plain 500 with a talent
 * effect of 300 gives 800 / 10000 = 0.08. Effects can be negative, so the result stops at 0.
 */
export function rateOf(game: Game, { base, mergedBase, talent, newcomerBuff }: Rate): number {
  const isNew = game.now() < game.player.createRoleTime + parameter(PARAM_BUFF_TIME);
  const buff = newcomerBuff && isNew ? BUFFS[newcomerBuff] : undefined;
  const plain = buff?.value ?? parameter(isMerged(game) ? mergedBase : base);
  return Math.max(0, plain + game.state(Talents).effect(parameter(talent))) / WHOLE;
}
