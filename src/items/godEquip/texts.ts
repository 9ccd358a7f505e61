/**
 * Text ids of the kind that `suitText` looks up.
 */
export const TEXT_SUIT = 994702;
export const TEXT_PIECES = 994704;
export const TEXT_FIGHT = 994714;
