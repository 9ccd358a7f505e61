/**
 * Holds the id of one language text as a constant.
 */
export const TEXT_WALL_FULL = 7504010;
