/**
 * Names language ids for messages about sweeps and their power.
 */
export const TEXT_NO_SWEEPS = 994135;
export const TEXT_POWER_BOUGHT = 7212002;
