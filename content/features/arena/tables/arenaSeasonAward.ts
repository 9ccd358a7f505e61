/*
 * Makes the season's rank rewards in honour points, with `rankBands` dividing them from 4000 and
 * 1000.
 */
import { MoneyId } from '#core/money/MoneyId';
import { rankBands } from '../../pvp/rankBands';

export default rankBands(MoneyId.HONORINTEGRAL, 4000, 1000);
