import type { Point } from '#engine/display/DisplayObject';

/**
 * What the bag asks other features, which put their answers here. Before they do, no card names a hero that the
 * player could still win.
 */
export const bagQuestions = {
  /** The camp of a hero; null for one that doesn't exist. The heroes' manager builds on the bag's. */
  campOf: (_heroId: number): number | null => null,
  ownsHero: (_heroId: number): boolean => true,
  /** Where the button is on the stage that opens the bag. */
  buttonPoint: (): Point | null => null,
};
