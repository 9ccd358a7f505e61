/**
 * Names the ids of language texts that other modules import.
 */
export const TEXT_OWN_CITY_FIRST = 65727;
export const TEXT_NOT_RUNNING = 66018;
export const TEXT_SOLD_OUT = 1000317;
export const TEXT_NO_CHIPS = 1000318;
