/**
 * Ids of the texts shown when a board or draw is refused.
 */
export const TEXT_TOO_FEW_LEFT = 996282;
export const TEXT_CHOOSE_FIRST = 996326;
export const TEXT_ALL_WON = 996336;
