/**
 * Merges the type of the data sent with `SEND_CHAT_MSG` into `BusData`.
 */
declare module '#core/bus/EventName' {
  interface BusData {
    SEND_CHAT_MSG: { channel: number; content: string };
  }
}
