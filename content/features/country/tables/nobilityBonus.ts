/*
 * Gives each level of the nobility table 2 * level of four kinds of goods: 6 each at level 3.
 */
import { MoneyId } from '#core/money/MoneyId';
import nobility from './nobility';

const BOOSTED = [MoneyId.COPPER_COIN, MoneyId.FOOD, MoneyId.WOOD, MoneyId.STONES];

export default Object.fromEntries(
  Object.keys(nobility)
    .map(Number)
    .map((lvl) => [lvl, { lvl, award: BOOSTED.map((tid) => ({ tid, num: 2 * lvl })) }]),
);
