/** What the shop asks for an item. */
export interface Offer {
  readonly propId: number;
  /** One of `MoneyType`. */
  readonly payType: number;
  readonly propPrice: number;
}

/** What others ask of the shop. Until it puts its answer here, nothing is for sale. */
export const shopQuestions = {
  /** The offer for an item that the player needs right now; `OPEN_PROPSHOPBUY_VIEW` takes it. @awaits shops */
  fastBuyOffer: (_tid: number): Offer | null => null,
};
