import { MoneyId } from '#core/money/MoneyId';
import type { ComPropNumVo } from '#items/prop/ComPropNumVo';

/** All the gold among the awards of a fund's rows. */
export const goldIn = (awards: readonly ComPropNumVo[]): number =>
  awards.reduce((sum, { tid, count }) => (tid === MoneyId.GOLD_COIN ? sum + count : sum), 0);
