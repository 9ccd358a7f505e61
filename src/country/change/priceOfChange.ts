/*
 * Turns the configured price into a cost; entries absent from the list become 0.
 */
import { listParam } from '#core/config/param';
import type { Cost } from '#ui/cost/price';
import { CountryParam } from '../nation/constants';

export function priceOfChange(): Cost {
  const [tid = 0, count = 0] = listParam(CountryParam.CHANGE_PRICE);
  return { tid, count };
}
