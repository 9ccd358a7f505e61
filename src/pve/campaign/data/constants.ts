export enum CityState {
  LOCK,
  OPEN,
  PASS,
}

export enum RegionState {
  LOCK,
  OPEN,
  PASS,
}

export const MOST_STARS = 3;
/** The item that gives sweep power. */
export const SWEEP_POWER_ITEM = 100218;
export const EXPEDITION_TOKEN = 100215;

/** The campaign's system parameters. */
export const CampaignParam = {
  /** Seconds until the income is full. */
  LOOP_AWARD_TIME: 201,
  /** The prices for buying more sweeps of a city, for the first purchase, the second and so on. */
  SWEEP_PRICES: 296,
  /** The power that an attack or a sweep takes. */
  POWER_COST: 38201,
  /**
   * The prices for buying power, for the first purchase of the day, the second and so on. There are no more purchases
   * than prices.
   */
  POWER_PRICES: 38202,
  /** Power is restored by itself up to this limit. */
  POWER_LIMIT: 38203,
  /** Seconds until one point of power is restored. */
  POWER_INTERVAL: 38204,
} as const;
