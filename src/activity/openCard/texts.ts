/**
 * Language ids of the hints for taps that cannot be carried out.
 */
export const TEXT_NO_TICKET = 996023;
export const TEXT_TAKE_FIRST = 996026;
export const TEXT_TOO_FEW_CARDS = 996032;
