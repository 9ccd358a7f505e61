/**
 * Adds the banquet's events and their data to the bus's `BusData`. The empty export makes this a
 * module, so the declaration extends the existing interface.
 */
export {};

declare module '#core/bus/EventName' {
  interface BusData {
    OPEN_NEW_YEAR_BANQUET_SELECT_PANEL: undefined;
    /** `index` is the card's position. */
    REQUEST_BANQUET_LOOTERY: { readonly index: number };
    REQUEST_NEXT_ONE_BANQUET: undefined;
    SELECT_BANQUET_AWARD: { readonly id: number };
    UPDATE_NEW_YEAR_BANQUET: undefined;
    UPDATE_NEW_YEAR_BANQUET_BUBBLE: undefined;
  }
}
