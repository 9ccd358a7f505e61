/** How often an item is sold, and how often the player has bought it; 0 is no limit. */
export interface Purchases {
  readonly propDayLimitCount: number;
  readonly propWeekLimitCount: number;
  readonly hasBuyDayCount: number;
  readonly hasBuyWeekCount: number;
}

/** What the item shop answers; before it does, it sells nothing. */
export const resourceGetQuestions = {
  /**
   * Null for what isn't sold on its page for items, and as long as nobody knows what the player has bought.
   * @awaits shops
   */
  purchasesOf: (_tid: number): Purchases | null => null,
};
