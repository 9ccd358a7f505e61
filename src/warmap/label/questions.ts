/** Questions about a tile that labels and the tile menu ask, and other features answer. */
export const tileQuestions = {
  /** The answer also tells the player why, if his level is too low. */
  isLevelEngoughToJoinCountryWar: (): boolean => true,
};
