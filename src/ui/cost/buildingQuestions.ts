/**
 * What the rows of this folder need to know about the player's buildings. The city sets these functions. Until then,
 * they answer as if there were no buildings.
 */
export const buildingQuestions = {
  nameOf: (_buildId: number): string => '',
  /** The level of a building. There are several resource buildings of each kind, of which the highest level counts. */
  levelOf: (_buildId: number): number => 0,
  /** The function that must be open before the building can be upgraded, as a `SystemIconID`. */
  functionOf: (_buildId: number): number => 0,
  /**
   * After the next upgrade has begun, leads the player back to this building, or nowhere if it is 0. With
   * `_toMilitaryRank`, the window of the military rank is opened afterwards.
   */
  comeBackTo: (_buildId: number, _toMilitaryRank: boolean): void => {},
  /** How many buildings are being upgraded, and how many can be upgraded at the same time. */
  queues: (): { readonly busy: number; readonly owned: number } => ({ busy: 0, owned: 1 }),
};
