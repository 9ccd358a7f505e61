/** The highest number of sweeps in one request. */
export const MOST_SWEEPS = 5;
/** The system parameter that says how much power one purchase gives. */
export const PARAM_POWER_BOUGHT = 38601;
