/**
 * Ids of two texts that refuse a change of nation.
 */
export const TEXT_KING_STAYS = 1020167;
export const TEXT_ARMIES_OUT = 1020169;
