/** What the halls ask of the events in them. */
export const hallQuestions = {
  /** The seconds that finding the dragon has left; at 0 the celebration stays shut. */
  findDragonLeft: (): number => 0,
  /** When each of the season's five activities ends, in the server's seconds; 0 until it is known. */
  seasonEnds: (): readonly number[] => [],
};
