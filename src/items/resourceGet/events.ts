/**
 * Types the data of the resource window's two events; null opens the first tab.
 */
declare module '#core/bus/EventName' {
  interface BusData {
    CLOSE_RESOURCE_GET_PANEL: undefined;
    OPEN_RESOURCE_GET_PANEL: number | null;
  }
}
