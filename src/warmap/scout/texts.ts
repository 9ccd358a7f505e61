/**
 * Exports a single numeric text id for use by other modules.
 */
export const TEXT_SCOUTED = 1000488;
