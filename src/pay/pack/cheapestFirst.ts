import { goodOf } from '../recharge/goods';
import type { Pack } from './packs';

/**
 * Sorts packs by price. `goodsType` is the `rechargeType` of their goods. Packs whose price isn't known yet come last.
 */
export function cheapestFirst<Row extends Pack>(packs: readonly Row[], goodsType: number): Row[] {
  const priced = packs.map((pack) => ({
    pack,
    price: Number(goodOf(goodsType, pack.itemId)?.otherPrice ?? Number.MAX_SAFE_INTEGER),
  }));
  return priced.sort((a, b) => a.price - b.price || a.pack.index - b.pack.index).map(({ pack }) => pack);
}
