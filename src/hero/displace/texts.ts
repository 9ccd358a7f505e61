/**
 * Holds the ids of texts about displacing and transfers.
 */
export const TEXT_PENDING = 14073;
export const TEXT_TOO_MANY_STARS = 14084;
export const TEXT_TOO_FEW_COPIES = 14087;
