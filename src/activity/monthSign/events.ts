export {};

declare module '#core/bus/EventName' {
  interface BusData {
    /** Carries the number of days that opens the box. */
    GET_ADD_SIGN_AWARD: number;
    /** Carries the day. */
    GET_SIGN_IN_AWARD: number;
    /** Carries the place of the box, from 1. */
    OPEN_SIGN_IN_GET_REWARD_VIEW: number;
  }
}
