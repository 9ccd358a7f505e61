/** Questions that the city asks the features in its buildings. They put their answers here. */
export const cityQuestions = {
  /** Each mode in the hall of plays adds a function that tells whether it has a red dot. */
  playHallDots: [] as (() => boolean)[],
};
