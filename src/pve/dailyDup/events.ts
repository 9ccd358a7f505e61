export {};

declare module '#core/bus/EventName' {
  interface BusData {
    /** The data may be a type of dungeon, whose tab then opens. */
    OPEN_DAILY_DUP: number | undefined;
    DAILY_DUP_INFO_LIST_UPDATE: undefined;
    DAILY_DUP_INFO_UPDATE: undefined;
  }
}
