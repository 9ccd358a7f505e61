/** What labels and the tile menu would like to know of a tile. */
export const tileQuestions = {
  /** @awaits nation */
  isThreeCampHasCapital: (): boolean => false,
  /** The level of the city in the middle of the tile's area, as a capital. @awaits nation */
  capitalLevelAt: (_x: number, _y: number): number | null => null,
  /** @awaits nation */
  getOfficeHasFreeTimes: (): boolean => false,
  /** If not, the player is told. @awaits nation */
  isLevelEngoughToJoinCountryWar: (): boolean => true,
  /** What a famous boss may say. @awaits bosses */
  talkOf: (_bossId: number): readonly string[] => [],
};
