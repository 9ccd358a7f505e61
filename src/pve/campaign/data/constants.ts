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
  /** The prices of a city's first, second, … purchase of sweeps. */
  SWEEP_PRICES: 296,
  /** The power that an attack or a sweep takes. */
  POWER_COST: 38201,
  /** The prices of the day's first, second, … purchase of power; after the last there is no more. */
  POWER_PRICES: 38202,
  /** Up to here power comes back by itself. */
  POWER_LIMIT: 38203,
  /** Seconds until one has come back. */
  POWER_INTERVAL: 38204,
} as const;
