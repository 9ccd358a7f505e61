/**
 * Keeps one text number that other modules import by name.
 */
export const TEXT_IN_ARTERY = 30424;
