/*
 * Lists what a breakthrough costs at each level, in experience and elite items.
 */
import { MoneyId } from '#core/money/MoneyId';
import { ELITE } from '#hero/artery/records';

const LEVELS = 30;

const rowOf = (level: number) => ({
  costItem: [
    { tid: MoneyId.GENERALS_EXP, count: 5000 + 1000 * level },
    { tid: ELITE, count: 2 + level },
  ],
});

/**
 * The keys run from 0 to 30, hence one row more than `LEVELS`. Level 0 costs 5000 and 2, level 30
 * costs 35000 and 32.
 */
export default Object.fromEntries(Array.from({ length: LEVELS + 1 }, (_, level) => [level, rowOf(level)]));
