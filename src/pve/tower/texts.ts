/**
 * Ids of texts that several modules of the tower can share.
 */
export const TEXT_RECORD = 14102;
export const TEXT_NOBODY = 14103;
export const TEXT_TOO_HIGH = 14104;
export const TEXT_NOT_PASSED = 14106;
export const TEXT_FLOOR = 14109;
