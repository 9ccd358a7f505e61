/**
 * Names a text id that the feature's modules can share.
 */
export const TEXT_FIGHT = 7619102;
