// Questions about heroes that other features answer. Until they do, the answer is "none".

export const armiesOfHeroes = {
  /**
   * The army of the world map in which a hero stands; 0 for none. The heroes' manager can't ask that of the armies,
   * which import it.
   */
  armyOf: (_heroId: number): number => 0,
};

export const cultivationOfHeroes = {
  /** The hero who is being displaced, and can't be used meanwhile; 0 for none. */
  displacedHeroId: (): number => 0,
  /** The card that is being displaced, by its id in the bag; 0 for none. */
  displacedCardId: (): number => 0,
};
