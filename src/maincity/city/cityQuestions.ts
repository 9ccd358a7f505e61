/** What the city needs to know from the features in its buildings. Those features set these functions. */
export const cityQuestions = {
  /** Each mode in the hall of plays adds a function that tells whether it has a red dot. */
  playHallDots: [] as (() => boolean)[],
};
