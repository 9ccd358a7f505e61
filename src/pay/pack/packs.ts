/** Items that an event sells for money, so many times. */
export interface Pack {
  readonly index: number;
  /** The `innerId` of the good that buys it. */
  readonly itemId: string;
  /** 0 is no limit; see `limitOf`. */
  readonly buyLimit: number;
  readonly buyTimes: number;
  readonly rewardList: readonly { readonly tid: number; readonly count: number }[];
}

/** The `buyLimit` for a count that allows no purchase at all when it is 0. */
export const limitOf = (maxCount: number): number => maxCount || -1;

export const isSoldOut = ({ buyLimit, buyTimes }: Pack): boolean => buyLimit !== 0 && buyTimes >= buyLimit;

const isScarce = (pack: Pack) => pack.buyLimit !== 0 && !isSoldOut(pack);

/** For sorting: limited packs that are still to be had come first. */
export const byScarcity = (a: Pack, b: Pack): number => Number(isScarce(b)) - Number(isScarce(a)) || a.index - b.index;

/** For sorting: whatever can still be had comes first. */
export const soldOutLast = (a: Pack, b: Pack): number =>
  Number(isSoldOut(a)) - Number(isSoldOut(b)) || a.index - b.index;
