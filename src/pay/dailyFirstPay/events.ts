export {};

declare module '#core/bus/EventName' {
  interface BusData {
    /** With the tier's id. */
    ACT_DAILY_FIRST_PAY_GET_AWARD: number;
    /** Other tiers are on offer. */
    DAILY_FIRST_PAY_FIRST_SEND_UPDATE: undefined;
    /** The last of the windows that greet the player. */
    OPEN_DAILY_PAY_OR_DIRST_PAY_PANEL: undefined;
    OPEN_DAILY_FIRST_PAY_PANEL: undefined;
    UPDATE_ACT_DAILY_AWARD_STATE: undefined;
  }
}
