/** Questions of the halls, which the events answer from their `register.ts`. */
export const hallQuestions = {
  /** The seconds until the search for the dragon ends. At 0 the celebration's hall stays closed. */
  findDragonLeft: (): number => 0,
  /** The end of each of the season's five activities, in the server's seconds; 0 if it isn't known yet. */
  seasonEnds: (): readonly number[] => [],
};
