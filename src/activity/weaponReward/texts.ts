/**
 * Id of the text for a tap on a task that is neither running nor done.
 */
export const TEXT_NOT_NOW = 1020382;
