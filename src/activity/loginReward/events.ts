export {};

declare module '#core/bus/EventName' {
  interface BusData {
    OPEN_LOGINREWARD_VIEW: undefined;
    /** With the day. */
    SEND_LOGINREWARD_RECEIVE: number;
    /** With the day whose reward has just been granted. */
    UPDATE_LOGINREWARD_VIEW: number | undefined;
  }
}
