export {};

declare module '#core/bus/EventName' {
  interface BusData {
    LIMITED_ACC_UPDATE_BUBBLE: undefined;
    /** On the manager. */
    LIMITED_ACC_VIEW_UPDATE: undefined;
  }
}
