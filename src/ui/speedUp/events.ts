/**
 * Declares that the event opening the shop's offer carries an object.
 */
declare module '#core/bus/EventName' {
  interface BusData {
    OPEN_PROPSHOPBUY_VIEW: object;
  }
}
