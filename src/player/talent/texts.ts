/**
 * The id of the message for a player without talent points.
 */
export const TEXT_NO_POINTS = 1020314;
