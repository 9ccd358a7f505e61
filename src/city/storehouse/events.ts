/**
 * Declares the storehouse's bus events, none of which carries data.
 */
declare module '#core/bus/EventName' {
  interface BusData {
    GET_WAREHOUSE_DATA: undefined;
    OPEN_WAREHOUSE_PANEL: undefined;
    WAREHOUSE_DATA_UPDATE: undefined;
  }
}
