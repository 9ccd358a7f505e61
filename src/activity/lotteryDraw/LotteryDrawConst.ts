/** The server's numbers for the two wheels. */
export const LotteryWheel = { HOUSE: 1, HEAVEN: 2 } as const;

/** The window's tabs: `SILVER` shows the wheel `HOUSE`, `GOLD` the wheel `HEAVEN`. */
export const LotteryTabType = { SILVER: 0, GOLD: 1 } as const;

const TICKETS: Readonly<Record<number, number | undefined>> = {
  [LotteryWheel.HOUSE]: 110508,
  [LotteryWheel.HEAVEN]: 110509,
};

export const LotteryDrawConst = {
  /** How many tickets one turn takes, and ten turns. */
  NUM_1: 1,
  NUM_10: 10,
  /** The item that is the ticket of a wheel. */
  getTidByType: (type: number): number => TICKETS[type] ?? 0,
} as const;
