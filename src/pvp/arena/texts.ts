/**
 * Names one text id so that several modules can share it.
 */
export const TEXT_NO_ATTACKER = 58021;
