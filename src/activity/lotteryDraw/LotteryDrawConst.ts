/** The two wheels, as the server numbers them. */
export const LotteryWheel = { HOUSE: 1, HEAVEN: 2 } as const;

/** The tabs of the window, which stand for them. */
export const LotteryTabType = { SILVER: 0, GOLD: 1 } as const;

const TICKETS: Readonly<Record<number, number | undefined>> = {
  [LotteryWheel.HOUSE]: 110508,
  [LotteryWheel.HEAVEN]: 110509,
};

export const LotteryDrawConst = {
  /** The tickets for one turn, and for ten. */
  NUM_1: 1,
  NUM_10: 10,
  /** The ticket of a wheel. */
  getTidByType: (type: number): number => TICKETS[type] ?? 0,
} as const;
