export const TEXT_CLOSED = 32444;
export const TEXT_SCORE = 58079;
export const TEXT_FIGHT = 7619102;
