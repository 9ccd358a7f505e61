/**
 * Declares the hub's two bus events, neither of which carries data.
 */
export {};

declare module '#core/bus/EventName' {
  interface BusData {
    OPEN_GAMEPLAY_VIEW: undefined;
    UPDATE_GAMEPLAY_VIEW: undefined;
  }
}
