import { goodOf } from '../recharge/goods';
import type { Pack } from './packs';

/** Packs by the price of their goods, which are of a `rechargeType`; what has no price yet comes last. */
export function cheapestFirst<Row extends Pack>(packs: readonly Row[], goodsType: number): Row[] {
  const priced = packs.map((pack) => ({
    pack,
    price: Number(goodOf(goodsType, pack.itemId)?.otherPrice ?? Number.MAX_SAFE_INTEGER),
  }));
  return priced.sort((a, b) => a.price - b.price || a.pack.index - b.pack.index).map(({ pack }) => pack);
}
