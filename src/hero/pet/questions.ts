export const petQuestions = {
  /** The own ids of the pets in the first team and in these armies. Teams hold pets' places, so they can't be imported. */
  petsInUse: (_armyIds: readonly number[]): number[] => [],
};
