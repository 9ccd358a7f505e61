/** What the icon bars ask of the features behind their icons. Until those put their answers here, nothing waits and no time runs. */
export const barQuestions = {
  /** A moment, in the server's seconds. @awaits event contests */
  strongestArmyEnd: (): number => 0,

  /** Seconds from now. @awaits festivals */
  kingsComeLeft: (): number => 0,
  /** @awaits festivals */
  reviewRewardLeft: (): number => 0,
};
