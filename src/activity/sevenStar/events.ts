import type { SEVENSTARSTATE } from './SevenStarManager';

declare module '#core/bus/EventName' {
  interface BusData {
    SEND_SEVENSTAR_LIGHT: undefined;
    /** The day of the rebate. */
    SEND_SEVENSTAR_RECEIVE: number;
    /** The page is shown. */
    SEVEN_STAR_REDICON: undefined;
    UPDATE_SEVENSTAR_VIEW: SEVENSTARSTATE;
  }
}
