/** The barbarians' player id, which the game server uses when they attack or defend. */
export const NANBAN_ID = '-1';
