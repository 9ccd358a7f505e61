/*
 * Lists ten BUILD and five RESOURCE donations, keyed 1 to 15 in that order. The cost rises by one
 * step each time: the third RESOURCE costs 15000.
 */
import type { DonateCfgVo } from '#country/nation/configs';
import { DonatePrice } from '#country/nation/constants';

const rows = (type: number, most: number, step: number, exp: number): DonateCfgVo[] =>
  Array.from({ length: most }, (_, i) => ({
    type,
    num: i + 1,
    cost: step * (i + 1),
    country_exp: 2 * exp,
    nobility_exp: exp,
  }));

export default Object.fromEntries(
  [...rows(DonatePrice.BUILD, 10, 5, 50), ...rows(DonatePrice.RESOURCE, 5, 5000, 20)].map((row, i) => [i + 1, row]),
);
