/**
 * Gives one text id a name, for other modules to import.
 */
export const TEXT_AT_CAP = 994205;
