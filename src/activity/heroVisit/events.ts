export {};

declare module '#core/bus/EventName' {
  interface BusData {
    GOD_HERO_VISIT_UPDATE_BUBBLE: undefined;
    /** On the manager. */
    GOD_HERO_VISIT_VIEW_UPDATE: undefined;
  }
}
