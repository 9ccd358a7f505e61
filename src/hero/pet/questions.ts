/** The teams of one kind of formation, as far as pets need them. */
export interface PetHolders {
  /** By a pet's own id, the team of the group that it stands in. */
  usedIn(group: readonly number[]): ReadonlyMap<number, number>;
  canChange(embattleId: number): boolean;
}

export const petQuestions = {
  /** @awaits season contest */
  seasonArmies: (): PetHolders | null => null,
  /** The own ids of the pets in the first team and in these armies. Teams hold pets' places, so they can't be imported. */
  petsInUse: (_armyIds: readonly number[]): number[] => [],
};
