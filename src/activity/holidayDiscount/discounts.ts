/** From this total on, the player pays only `percent` percent. */
export interface DiscountsInfoVo {
  readonly total: number;
  readonly percent: number;
}

/** The best discount for which the total is high enough. */
export const discountOf = (total: number, discounts: readonly DiscountsInfoVo[]): DiscountsInfoVo | null =>
  discounts
    .filter((discount) => discount.total <= total)
    .reduce<DiscountsInfoVo | null>((best, next) => (best && best.percent <= next.percent ? best : next), null);

/** The price of a basket after its discount. */
export const reduced = (total: number, discounts: readonly DiscountsInfoVo[]): number =>
  Math.ceil((total * (discountOf(total, discounts)?.percent ?? 100)) / 100);
