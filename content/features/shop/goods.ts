import type { ShopRow } from '#pay/shop/PropShopConfigVo';
import { rowsOf } from '../../tables';

export type Good = readonly [tid: number, price: number, more?: Partial<ShopRow>];

/** For the ticket of an event in the operate window or in a hall, which is sold while the event runs. */
const duringEvent = (cond_type: number) => (event: number) => ({
  cond_type,
  cond_value: event,
  condition_desc: '活动期间可购买',
});
export const whileOperating = duringEvent(2);
export const whileInHall = duringEvent(3);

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
