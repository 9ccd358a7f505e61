/**
 * Types the data of `SEND_FRIEND_ADD` as a string, which `ChatMenu` fills with the player's name.
 */
declare module '#core/bus/EventName' {
  interface BusData {
    SEND_FRIEND_ADD: string;
  }
}
