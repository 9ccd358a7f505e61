import type { SEVENSTARSTATE } from './SevenStarManager';

declare module '#core/bus/EventName' {
  interface BusData {
    SEND_SEVENSTAR_LIGHT: undefined;
    /** Carries the day of the rebate. */
    SEND_SEVENSTAR_RECEIVE: number;
    /** Sent when the page is opened. */
    SEVEN_STAR_REDICON: undefined;
    UPDATE_SEVENSTAR_VIEW: SEVENSTARSTATE;
  }
}
