/** The player id under which barbarians attack and defend; the game server uses the same. */
export const NANBAN_ID = '-1';
