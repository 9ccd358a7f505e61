export {};

declare module '#core/bus/EventName' {
  interface BusData {
    /** At a tab of `ChartRankTabIndex`. */
    OPEN_CHART_VIEW: { type: number };
    /** Asks the server for the ranking of that type. */
    GET_CHART_DATA: number;
  }
}
