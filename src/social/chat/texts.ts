/**
 * Holds the id of the text for players without a nation.
 */
export const TEXT_NO_NATION = 1000056;
