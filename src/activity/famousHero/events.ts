export {};

declare module '#core/bus/EventName' {
  interface BusData {
    OPEN_GET_FAMOUS_HERO_PANEL: undefined;
    /** Shows whom a card holds. */
    OPEN_GET_FAMOUS_HERO_RESULT_PANEL: { index: number; showAnimation: boolean };
    /** Both with a card's index. */
    SEND_GET_FAMOUS_HERO_LOTTERY: number;
    SEND_GET_FAMOUS_HERO_GET: number;
    GET_FAMOUS_HERO_INFO_UPDATE: undefined;
    /** The last cycle is over. */
    GET_FAMOUS_HERO_FINISH: undefined;
  }
}
