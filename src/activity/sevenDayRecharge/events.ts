export {};

declare module '#core/bus/EventName' {
  interface BusData {
    /** Carries the place of the box, from 1. */
    ACT_SEVEN_DAY_BOX_VIEW: number;
    /** Carries the day. */
    ACT_SEVEN_DAY_DAILY_PAY_GET_AWARD: number;
    /** Carries the number of days that opens the box. */
    ACT_SEVEN_DAY_EXTRA_ADD_AWARD: number;
    ACT_SEVEN_DAY_UPDATE_AWARD_BTN_STATE: undefined;
  }
}
