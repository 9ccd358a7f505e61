/**
 * Language id of a hint that takes the needed amount.
 */
export const TEXT_GOAL = 7730700;
