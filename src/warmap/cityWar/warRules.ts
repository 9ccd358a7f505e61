export const CITYWAR_FIGHT_TYPE = { MASS: 1, RAID: 2 } as const;
export const CityWarCost = { TOKENS: 1, MARCHING_ORDERS: 2, OFFICE: 3 } as const;
/** How long a rally gathers, in minutes. */
export const JJ_TIME_TYPE_FIVE = 5;
export const JJ_TIME_TYPE_TEN = 10;

/** System parameters: the tokens that each kind of attack costs, and how often a side may call for help. */
export const CityWarParameter = {
  RAID_COST: 185,
  SHORT_RALLY_COST: 187,
  LONG_RALLY_COST: 189,
  HELP_CALLS: 196,
} as const;

/** A rally's length, as `CityWarParam` and the server's messages number it. */
export const RallyLength = { SHORT: 1, LONG: 2 } as const;
