/**
 * Stands in for an empty player name, in the panel and in the rankings alike.
 */
export const TEXT_NAMELESS = 994225;
