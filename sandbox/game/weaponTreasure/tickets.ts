/** The item that a search of the tomb costs. */
export const SWORD_TOMB_ORDER = 110565;
