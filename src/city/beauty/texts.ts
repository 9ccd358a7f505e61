/**
 * Id of a text that the beauty windows look up.
 */
export const TEXT_TIRED = 7304111;
