import { MoneyUtil } from '#core/money/MoneyUtil';

/** An amount of a currency or an item. A price has one or more of these. */
export interface Cost {
  readonly tid: number;
  readonly count: number;
}

/** The first part of a price that the player can't pay. Null if he can pay everything. */
export function shortFor(price: readonly Cost[]): Cost | null {
  return price.find(({ tid, count }) => !MoneyUtil.judgeMeetMoneyCountByTid(tid, count, false, false)) ?? null;
}

/** Whether the player can pay. If not, this also tells him what is missing and where to get it. */
export function canPay(price: readonly Cost[]): boolean {
  const short = shortFor(price);
  if (short) MoneyUtil.showShortage(short.tid, short.count);
  return !short;
}
