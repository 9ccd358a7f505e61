declare module '#core/bus/EventName' {
  interface BusData {
    /**
     * The player has been waiting for an answer for a while. If it is true, he has also tapped something that wasn't
     * sent for this reason.
     */
    ANSWER_AWAITED: boolean;
    /** A request has ended, and the player waits for no other. He may not have waited for this one either. */
    NOTHING_AWAITED: undefined;
    /** An order wasn't sent, because the offer has changed since the player agreed to it. */
    OFFER_CHANGED: undefined;
  }
}
