export {};

declare module '#core/bus/EventName' {
  interface BusData {
    GOD_HERO_VISIT_UPDATE_BUBBLE: undefined;
    /** Dispatched by the manager, not on the bus. */
    GOD_HERO_VISIT_VIEW_UPDATE: undefined;
  }
}
