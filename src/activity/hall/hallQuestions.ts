/** What the halls ask of the events in them. */
export const hallQuestions = {
  /** The seconds that finding the dragon has left; at 0 the celebration stays shut. @awaits event contests */
  findDragonLeft: (): number | null => null,
  /** When each of the season's five activities ends, in the server's seconds. @awaits event contests */
  seasonEnds: (): readonly number[] => [],
};
