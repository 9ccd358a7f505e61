/**
 * Holds the ids of texts about calls for other modules.
 */
export const TEXT_FULL = 65886;
export const TEXT_CALL_OVER = 65963;
export const TEXT_LOW_LEVEL = 65965;
export const TEXT_NO_CALLS = 65967;
export const TEXT_ANSWERED = 7604092;
