/** What labels and the tile menu would like to know of a tile. */
export const tileQuestions = {
  /** If not, the player is told. */
  isLevelEngoughToJoinCountryWar: (): boolean => true,
};
