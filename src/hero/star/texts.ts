/**
 * Text ids under exported names, so importers needn't repeat the numbers.
 */
export const TEXT_STEP_LEVEL = 994181;
export const TEXT_IN_USE = 7105021;
