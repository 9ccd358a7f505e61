/**
 * Gives a text id a name for the scratch card's code.
 */
export const TEXT_TAKE_FIRST = 996270;
