/**
 * Numbers of texts, exported for the trial's other modules to import.
 */
export const TEXT_NO_RESETS = 64109;
export const TEXT_FALLEN = 7623001;
