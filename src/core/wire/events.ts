declare module '#core/bus/EventName' {
  interface BusData {
    /** The player has waited for the server's answer for a second, or his tap is held back by such a wait. */
    ANSWER_AWAITED: undefined;
    /** What the player has agreed to is no longer what he was shown, so it wasn't sent. */
    OFFER_CHANGED: undefined;
  }
}
