/*
 * Makes the season's award rows by rank bands, paid in TEAM_PK_COIN.
 */
import { MoneyId } from '#core/money/MoneyId';
import { rankBands } from '../../pvp/rankBands';

export default rankBands(MoneyId.TEAM_PK_COIN, 3000, 800);
