/**
 * Ties each production event to its payload type; undefined marks events without data.
 */
declare module '#core/bus/EventName' {
  interface BusData {
    OPEN_PRODUCE_UPLEVEL_PANEL: { id: number };
    REQUEST_GET_PRODUCT_AWARD: undefined;
    SEND_PRODUCE_REQ: undefined;
    SHOW_STORE_HERO_EXP_MOTION: number;
    UPDATE_PRODUCE_AWARD: undefined;
  }
}
