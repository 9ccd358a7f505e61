/**
 * Language id of the notice that the price can't be paid.
 */
export const TEXT_SHORT = 56024;
