/*
 * Copies one set of bands into each of ten seasons, so season 3 has its rows from 300 on.
 */
import { MoneyId } from '#core/money/MoneyId';
import { rankBands } from '../../pvp/rankBands';

const bands = Object.values(rankBands(MoneyId.MERGE_SEASON_COIN, 5000, 2000));

export default Object.fromEntries(
  Array.from({ length: 10 }, (_, at) => at + 1).flatMap((season) =>
    bands.map((band, at) => [season * 100 + at, { ...band, season }]),
  ),
);
