/*
 * Makes the season's rank awards in contest coins with the shared bands.
 */
import { MoneyId } from '#core/money/MoneyId';
import { rankBands } from '../../../pvp/rankBands';

export default rankBands(MoneyId.ZHENGBA_COIN, 3000, 1000);
