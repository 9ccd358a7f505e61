/** From a total on, so many percent of it are paid. */
export interface DiscountsInfoVo {
  readonly total: number;
  readonly percent: number;
}

/** The best discount that a total has reached. */
export const discountOf = (total: number, discounts: readonly DiscountsInfoVo[]): DiscountsInfoVo | null =>
  discounts
    .filter((discount) => discount.total <= total)
    .reduce<DiscountsInfoVo | null>((best, next) => (best && best.percent <= next.percent ? best : next), null);

/** What is paid for a basket. */
export const reduced = (total: number, discounts: readonly DiscountsInfoVo[]): number =>
  Math.ceil((total * (discountOf(total, discounts)?.percent ?? 100)) / 100);
