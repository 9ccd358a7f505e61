/** Items that an event sells for money, usually a limited number of times. */
export interface Pack {
  readonly index: number;
  /** The `innerId` of the good that buys the pack. */
  readonly itemId: string;
  /** 0 if there is no limit. Use `limitOf` where the server means "none" by 0. */
  readonly buyLimit: number;
  readonly buyTimes: number;
  readonly rewardList: readonly { readonly tid: number; readonly count: number }[];
}

/** The `buyLimit` for servers whose 0 means that the pack can't be bought. −1 makes it sold out. */
export const limitOf = (maxCount: number): number => maxCount || -1;

export const isSoldOut = ({ buyLimit, buyTimes }: Pack): boolean => buyLimit !== 0 && buyTimes >= buyLimit;

const isScarce = (pack: Pack) => pack.buyLimit !== 0 && !isSoldOut(pack);

/** Sorts limited packs that can still be bought to the front. */
export const byScarcity = (a: Pack, b: Pack): number => Number(isScarce(b)) - Number(isScarce(a)) || a.index - b.index;

/** Sorts sold-out packs to the end. */
export const soldOutLast = (a: Pack, b: Pack): number =>
  Number(isSoldOut(a)) - Number(isSoldOut(b)) || a.index - b.index;
