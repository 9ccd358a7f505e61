/*
 * Makes the rows of levels 1 to 10. country_exp grows with the square, from 0 at level 1 to 81000
 * at level 10.
 */
import type { CountryLevelRow } from '#country/nation/configs';

const rowOf = (level: number): CountryLevelRow => ({
  country_exp: 1000 * (level - 1) ** 2,
  build_max_times: 10,
  build_free_times: 2,
  gift_store_max: 20,
  gift_get_max: 4 + level,
});

export default Object.fromEntries(Array.from({ length: 10 }, (_, i) => [i + 1, rowOf(i + 1)]));
