export {};

declare module '#core/bus/EventName' {
  interface BusData {
    /** May carry a type of dungeon. */
    OPEN_DAILY_DUP: number | undefined;
    DAILY_DUP_INFO_LIST_UPDATE: undefined;
    DAILY_DUP_INFO_UPDATE: undefined;
  }
}
