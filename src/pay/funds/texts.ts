/**
 * Text id for an amount of gold, which fills its placeholder.
 */
export const TEXT_GOLD = 63005;
