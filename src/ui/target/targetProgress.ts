/** The player's progress in the task targets. Their feature sets these functions. Until then, there is no progress. */
export const targetProgress = {
  /** The number that the targets count, such as conquered cities. */
  num: (): number => 0,
  /** Whether an award can be claimed. */
  flag: (): boolean => false,
};
