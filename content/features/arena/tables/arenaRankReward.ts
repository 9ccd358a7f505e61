/*
 * Makes the arena's rank rewards in honour points, with `rankBands` dividing them from 500 and
 * 100.
 */
import { MoneyId } from '#core/money/MoneyId';
import { rankBands } from '../../pvp/rankBands';

export default rankBands(MoneyId.HONORINTEGRAL, 500, 100);
