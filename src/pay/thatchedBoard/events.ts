/**
 * Types the board's three update events as carrying no data. The empty export makes this a module,
 * so the declaration below extends the bus's types.
 */
export {};

declare module '#core/bus/EventName' {
  interface BusData {
    UPDATE_THATCHED_BOARD_LEVEL_VIEW: undefined;
    UPDATE_THATCHED_BOARD_PAY_VIEW: undefined;
    UPDATE_THATCHED_BOARD_VIEW: undefined;
  }
}
