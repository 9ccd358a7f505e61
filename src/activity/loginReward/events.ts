export {};

declare module '#core/bus/EventName' {
  interface BusData {
    OPEN_LOGINREWARD_VIEW: undefined;
    /** Carries the day. */
    SEND_LOGINREWARD_RECEIVE: number;
    /** Carries the day whose reward has just been claimed. */
    UPDATE_LOGINREWARD_VIEW: number | undefined;
  }
}
