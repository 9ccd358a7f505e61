import { MoneyUtil } from '#core/money/MoneyUtil';

/** So much of a currency or an item; a price has one or more of these. */
export interface Cost {
  readonly tid: number;
  readonly count: number;
}

/** The first thing that the player has too little of for a price; null when he can pay. */
export function shortFor(price: readonly Cost[]): Cost | null {
  return price.find(({ tid, count }) => !MoneyUtil.judgeMeetMoneyCountByTid(tid, count, false, false)) ?? null;
}

/** Whether the player can pay; if not, he is told what he is short of, and where there is more. */
export function canPay(price: readonly Cost[]): boolean {
  const short = shortFor(price);
  if (short) MoneyUtil.showShortage(short.tid, short.count);
  return !short;
}
