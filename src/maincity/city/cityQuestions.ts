/** What the city asks of the features that live in its buildings. Until they put their answers here, nothing goes on there. */
export const cityQuestions = {
  /** @awaits dragon souls */
  canComposeDragonSoul: (): boolean => false,

  /** Each game of the hall adds its own: whether something waits there. */
  playHallDots: [] as (() => boolean)[],
};
