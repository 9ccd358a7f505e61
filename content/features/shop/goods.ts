import type { ShopRow } from '#pay/shop/PropShopConfigVo';
import { rowsOf } from '../../tables';

export type Good = readonly [tid: number, price: number, more?: Partial<ShopRow>];

/** The rows of one page for `tables/shop.ts`, in the order in which they are shown; `first` is the first one's number on it. */
export function shopRows(page: number, payType: number, goods: readonly Good[], first = 1): Record<number, ShopRow> {
  const items = rowsOf<{ name: string }>('prop');
  const row = ([tid, price, more]: Good): ShopRow => ({
    type: page,
    item_data: tid,
    name: items[tid]?.name ?? '',
    pay_type: payType,
    price,
    is_batch: 1,
    batch_limit: 99,
    ...more,
  });
  return Object.fromEntries(goods.map((good, i) => [page * 1000 + first + i, row(good)]));
}
