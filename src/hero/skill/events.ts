export {};

declare module '#core/bus/EventName' {
  interface BusData {
    OPEN_HERO_ARMY_RELATION_TIPS: undefined;
    /** The data is the id of the hero. */
    OPEN_HERO_FETTER_VIEW: number;
  }
}
