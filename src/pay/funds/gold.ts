import { MoneyId } from '#core/money/MoneyId';
import type { ComPropNumVo } from '#items/prop/ComPropNumVo';

/** The total gold among these awards. */
export const goldIn = (awards: readonly ComPropNumVo[]): number =>
  awards.reduce((sum, { tid, count }) => (tid === MoneyId.GOLD_COIN ? sum + count : sum), 0);
