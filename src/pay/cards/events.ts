export {};

declare module '#core/bus/EventName' {
  interface BusData {
    REQUEST_DIY_WEEK_CARD_DRAW: undefined;
    REQUEST_DIY_WEEK_CARD_SELECT: undefined;
    REQUEST_PERSONAL_CARD_AWARD: undefined;
    UPDATE_DIY_WEEK_CARD_VIEW: undefined;
    /** Sent when the list of awards scrolls. A finger that rests on an award then doesn't open its tips. */
    UPDATE_DIY_WEEK_SELECT_AWARD: undefined;
    UPDATE_PERSONAL_CARD_VIEW: undefined;
    UPDATE_WEEKLY_CARD_VIEW: undefined;
  }
}
