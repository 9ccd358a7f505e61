export {};

declare module '#core/bus/EventName' {
  interface BusData {
    /** `type` is a `ChartRankTabIndex`. */
    OPEN_CHART_VIEW: { type: number };
    /** Asks the server for the ranking of this type. */
    GET_CHART_DATA: number;
  }
}
