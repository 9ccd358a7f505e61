/**
 * Adds two events to `BusData`, both typed to carry no data.
 */
declare module '#core/bus/EventName' {
  interface BusData {
    OPEN_TASK_TARGET_PANEL: undefined;
    UPDATE_CHAPTERAWARD_TIPS: undefined;
  }
}
