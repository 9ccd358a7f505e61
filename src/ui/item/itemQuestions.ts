/** What item cells need to know from other features. Those features set these functions. */
export const itemQuestions = {
  /** The suit that a piece of god equipment belongs to, and its star. */
  suitOf: (_tid: number): { readonly suitId: number; readonly star: number } => ({ suitId: 0, star: 0 }),
  /** Whether one of the player's heroes wears a treasure of this template. */
  wearsTreasure: (_tid: number): boolean => false,
};
