/** @awaits captives */
export const captivesOfResults = {
  /** A captive waits for the player's decision. */
  isNeedOpenView: (): boolean => false,
};
