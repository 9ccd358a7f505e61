export {};

declare module '#core/bus/EventName' {
  interface BusData {
    /** With the box's place, from 1. */
    ACT_SEVEN_DAY_BOX_VIEW: number;
    /** With the day. */
    ACT_SEVEN_DAY_DAILY_PAY_GET_AWARD: number;
    /** With the number of days that open the box. */
    ACT_SEVEN_DAY_EXTRA_ADD_AWARD: number;
    ACT_SEVEN_DAY_UPDATE_AWARD_BTN_STATE: undefined;
  }
}
