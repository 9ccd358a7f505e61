export {};

declare module '#core/bus/EventName' {
  interface BusData {
    OPEN_GET_FAMOUS_HERO_PANEL: undefined;
    /** Opens the window with the heroes of a card. */
    OPEN_GET_FAMOUS_HERO_RESULT_PANEL: { index: number; showAnimation: boolean };
    /** These two carry a card's index. */
    SEND_GET_FAMOUS_HERO_LOTTERY: number;
    SEND_GET_FAMOUS_HERO_GET: number;
    GET_FAMOUS_HERO_INFO_UPDATE: undefined;
    /** The last cycle is over. */
    GET_FAMOUS_HERO_FINISH: undefined;
  }
}
