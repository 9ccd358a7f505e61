/** What the shop shows of other features. */
export const shopQuestions = {
  /** The stars that the player has won, which the conquest's page shows. @awaits conquest */
  conquerStars: (): number => 0,
};
