/*
 * Turns the bonuses of the worn treasures into one multiplier for the yield of a resource,
 * matching them by attribute type.
 */
import { rowsOf } from '#content/tables';
import { OtherAttType } from '#core/const/OtherAttType';
import { MoneyId } from '#core/money/MoneyId';
import type { Attribute } from '#hero/att/AttVo';
import type { Game } from '../Game';
import { Cells } from './Cells';

const TREASURES = rowsOf<{ otherAtts?: readonly Attribute[] }>('treasure');
const YIELDS: Readonly<Record<number, number | undefined>> = {
  [MoneyId.STONES]: OtherAttType.KUANG_CHANG_XIAO_LV,
  [MoneyId.FOOD]: OtherAttType.NONG_TIAN_XIAO_LV,
  [MoneyId.WOOD]: OtherAttType.FA_MU_CHANG_XIAO_LV,
  [MoneyId.GENERALS_EXP]: OtherAttType.XUN_LIAN_CHANG_XIAO_LV,
};

/** The factor by which the worn treasures raise the yield of a resource. */
export function treasureFactor(game: Game, resource: number): number {
  const bonuses = [...game.state(Cells).worn.values()].flatMap(({ tid }) => TREASURES[tid]?.otherAtts ?? []);
  // Values are in ten-thousandths and add up on a base of 1, so matching bonuses of 500 and 300
  // give 1.08. No match leaves 1.
  return bonuses.reduce((sum, { type, value }) => sum + (type === YIELDS[resource] ? value / 10_000 : 0), 1);
}
