/*
 * Repeats one set of bands for types 12 to 17, so type 13 has its rows from 1300 on.
 */
import { MoneyId } from '#core/money/MoneyId';
import { rankBands } from '../../pvp/rankBands';

const bands = Object.values(rankBands(MoneyId.MERGE_SEASON_COIN, 200, 60));

export default Object.fromEntries(
  [12, 13, 14, 15, 16, 17].flatMap((type) => bands.map((band, at) => [type * 100 + at, { ...band, type }])),
);
