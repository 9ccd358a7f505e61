/**
 * The text id for a tap when no levy is left.
 */
export const TEXT_NONE_LEFT = 32552;
