/**
 * Exports one numeric constant and runs nothing else when imported.
 */
export const TEXT_FULL = 996481;
