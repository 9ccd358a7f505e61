/**
 * Text ids of the notices shown when a tap is refused.
 */
export const TEXT_CHOOSE_FIRST = 1020361;
export const TEXT_NO_DRAWS = 1020362;
export const TEXT_NO_RESETS = 1020363;
export const TEXT_USED_UP = 1020365;
export const TEXT_HELD = 1020367;
export const TEXT_UNTOUCHED = 7731523;
