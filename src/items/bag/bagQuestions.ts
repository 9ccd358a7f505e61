import type { Point } from '#engine/display/DisplayObject';

/** What the bag asks other features, which put their answers here. By default, no card brings a new hero. */
export const bagQuestions = {
  /** The camp of a hero; null if he doesn't exist. The bag can't ask the heroes' manager, which imports the bag's. */
  campOf: (_heroId: number): number | null => null,
  ownsHero: (_heroId: number): boolean => true,
  /** Where the button that opens the bag is on the stage. */
  buttonPoint: (): Point | null => null,
};
