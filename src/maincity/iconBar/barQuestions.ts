/** What the icon bars ask of the features behind their icons. Until those put their answers here, nothing waits and no time runs. */
export const barQuestions = {
  /** Seconds from now. @awaits festivals */
  kingsComeLeft: (): number => 0,
  /** @awaits festivals */
  reviewRewardLeft: (): number => 0,
};
