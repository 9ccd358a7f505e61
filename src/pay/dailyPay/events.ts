export {};

declare module '#core/bus/EventName' {
  interface BusData {
    /** Carries the tier's id. */
    REQUEST_DAILY_PAY_AWARD: number;
    UPDATE_DAILY_PAY_VIEW: undefined;
  }
}
