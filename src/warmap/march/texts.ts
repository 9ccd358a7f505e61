/**
 * The number of a language text, exported for use by other modules.
 */
export const TEXT_TARGET = 68306;
