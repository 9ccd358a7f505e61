/**
 * Exports two text ids; `pursue.ts` passes the first to `Message.say`.
 */
export const TEXT_NONE_TO_BUY = 1000327;
export const TEXT_PROGRESS = 1000350;
