/** What the tavern asks of features that lead to it. */
export const partyQuestions = {
  /** The camps' page has been closed: a player who came from the gifts for summons goes back. @awaits cards, funds and welfare */
  returnToCallGift: (): void => {},
};
