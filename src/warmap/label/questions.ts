/** What labels and the tile menu need to know about a tile from other features. Those features set these functions. */
export const tileQuestions = {
  /** Whether the player's level is high enough. If not, this also tells him so. */
  isLevelEngoughToJoinCountryWar: (): boolean => true,
};
