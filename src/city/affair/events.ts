/**
 * Declares the data of the affairs' bus events; `undefined` means none.
 */
declare module '#core/bus/EventName' {
  interface BusData {
    AFFAIR_INFO_UPDATE: undefined;
    OPEN_AFFAIR_PANEL: undefined;
    SEND_AFFAIR_OPTION_CMD: number;
    SEND_AFFAIR_USE_ITEM_CMD: number;
  }
}
