/**
 * Types the bus events of both draw rewards: a claim carries the reward's id, an update carries
 * nothing.
 */
export {};

declare module '#core/bus/EventName' {
  interface BusData {
    REQUEST_TREASURE_SILVER_DRAW: { readonly id: number };
    UPDATE_TREASURE_SILVER_VIEW: undefined;
    UPDATE_TREASURE_SILVER_BUBBLE: undefined;
    REQUET_WISDOM_GOLD_DRAW: { readonly id: number };
    UPDATE_WISDOM_GOLD_VIEW: undefined;
    UPDATE_WISDOM_GOLD_BUBBLE: undefined;
  }
}
