export {};

declare module '#core/bus/EventName' {
  interface BusData {
    /** With the days that the box asks for. */
    GET_ADD_SIGN_AWARD: number;
    /** With the day. */
    GET_SIGN_IN_AWARD: number;
    /** With the box, from 1. */
    OPEN_SIGN_IN_GET_REWARD_VIEW: number;
  }
}
