/**
 * A text id with its own module, so others can share it.
 */
export const TEXT_RESTING = 7613014;
