/** What the city asks of the features that live in its buildings. Until they put their answers here, nothing goes on there. */
export const cityQuestions = {
  /** Each game of the hall adds its own: whether something waits there. */
  playHallDots: [] as (() => boolean)[],
};
