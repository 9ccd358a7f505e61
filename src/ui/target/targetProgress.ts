/** How far the player is with the task targets. Their feature puts its answers here; until then nothing is done. */
export const targetProgress = {
  /** What targets count, such as cities taken. */
  num: (): number => 0,
  /** Whether an award waits to be claimed. */
  flag: (): boolean => false,
};
