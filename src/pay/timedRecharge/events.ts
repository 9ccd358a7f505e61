export {};

declare module '#core/bus/EventName' {
  interface BusData {
    LIMITED_ACC_UPDATE_BUBBLE: undefined;
    /** Dispatched by the manager, not on the bus. */
    LIMITED_ACC_VIEW_UPDATE: undefined;
  }
}
