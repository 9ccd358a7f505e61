/** What item cells ask other features, which put their answers here. */
export const itemQuestions = {
  /** The suit that a piece of god equipment belongs to, and its star. */
  suitOf: (_tid: number): { readonly suitId: number; readonly star: number } => ({ suitId: 0, star: 0 }),
  /** Whether the player wears a treasure of that template. */
  wearsTreasure: (_tid: number): boolean => false,
};
