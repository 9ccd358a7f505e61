/**
 * The text into which the formation panel puts the collection's fight.
 */
export const TEXT_FIGHT = 7106101;
