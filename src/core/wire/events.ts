declare module '#core/bus/EventName' {
  interface BusData {
    /** The player has been waiting for an answer for a while, or has tapped something that has to wait for one. */
    ANSWER_AWAITED: undefined;
    /** The last request that was waiting for its outcome has ended. */
    NOTHING_AWAITED: undefined;
    /** An order wasn't sent, because the offer has changed since the player agreed to it. */
    OFFER_CHANGED: undefined;
  }
}
