/**
 * Ids of the texts that refuse a divination.
 */
export const TEXT_NO_TURNS = 996414;
export const TEXT_ENDED = 996415;
