// What heroes ask of features that build on them. Until those are there, a hero has nothing of theirs.

export const armiesOfHeroes = {
  /** The world map's army in which he stands; 0: none. The armies build on the heroes' manager, and so answer it. */
  armyOf: (_heroId: number): number => 0,
};

export const cultivationOfHeroes = {
  /** The hero who is being displaced, and so can't be used; 0: none. Its manager builds on the heroes'. */
  displacedHeroId: (): number => 0,
  /** The same for a card, by its id in the bag. */
  displacedCardId: (): number => 0,
};
