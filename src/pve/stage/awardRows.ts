/** The server's states of a stage award. */
export const StageAwardState = { LOCKED: 0, READY: 1, TAKEN: 2 } as const;
export const STAGE_AWARD_CODES = [StageAwardState.LOCKED, StageAwardState.READY, StageAwardState.TAKEN] as const;
