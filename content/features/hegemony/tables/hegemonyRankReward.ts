/*
 * Passes the hegemony coin and two amounts to `rankBands`, whose result is the table.
 */
import { MoneyId } from '#core/money/MoneyId';
import { rankBands } from '../../pvp/rankBands';

export default rankBands(MoneyId.HEGEMONY_COIN, 3000, 800);
