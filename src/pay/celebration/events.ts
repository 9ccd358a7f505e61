/**
 * Adds the event, without data, that redraws the shop's list.
 */
export {};

declare module '#core/bus/EventName' {
  interface BusData {
    UPDATE_CELEBRATION_SHOP_PANEL_VIEW: undefined;
  }
}
