/**
 * Exports a text id as a named constant for other modules.
 */
export const TEXT_NO_RELEASE = 7211002;
