/**
 * Language ids for notices of the equipment system, kept for sharing.
 */
export const TEXT_AT_TOP = 56003;
export const TEXT_NO_PIECE = 56005;
export const TEXT_AT_CAP = 994140;
