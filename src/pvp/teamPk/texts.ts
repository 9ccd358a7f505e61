/**
 * Ids of the mode's messages, exported for its other modules.
 */
export const TEXT_NO_ENERGY = 33235;
export const TEXT_FULL = 33236;
export const TEXT_ANY = 33240;
export const TEXT_HAS_TEAM = 33241;
export const TEXT_NO_TEAM = 33284;
export const TEXT_BAD_NAME = 59079;
