/**
 * The message when no gift can be opened any more today.
 */
export const TEXT_ENOUGH_TODAY = 65954;
