/**
 * Exports one text number, so that its importers share a single value.
 */
export const TEXT_PLACE = 1000375;
