declare module '#core/bus/EventName' {
  interface BusData {
    CLOSE_RESOURCE_GET_PANEL: undefined;
    OPEN_BUY_VIEW_BY_ID: { id: number; type: number };
    OPEN_RESOURCE_GET_PANEL: number | null;
  }
}
