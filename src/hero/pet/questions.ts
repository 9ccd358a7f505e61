export const petQuestions = {
  /**
   * The `sid` of all pets in the first team and in these armies. Teams answer this; they can't be imported here, since
   * they hold records of pets.
   */
  petsInUse: (_armyIds: readonly number[]): number[] => [],
};
