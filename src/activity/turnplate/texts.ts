/**
 * Holds the id of the text that refuses a turn for lack of points.
 */
export const TEXT_NO_SCORE = 996003;
