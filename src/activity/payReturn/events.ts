/**
 * Adds the event that announces a new amount of gold.
 */
export {};

declare module '#core/bus/EventName' {
  interface BusData {
    UPDATE_RICH_PAY_RETURN_PANEL: undefined;
  }
}
