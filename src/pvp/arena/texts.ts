export const TEXT_NO_ATTACKER = 58021;
export const TEXT_SCORE = 58079;
