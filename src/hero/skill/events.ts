export {};

declare module '#core/bus/EventName' {
  interface BusData {
    OPEN_HERO_ARMY_RELATION_TIPS: undefined;
    /** The hero whose combinations are shown. */
    OPEN_HERO_FETTER_VIEW: number;
  }
}
