/**
 * A text's numeric id, kept apart from the code using it.
 */
export const TEXT_TITLE = 14101;
