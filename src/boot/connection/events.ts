/**
 * Adds the connection's signals to the bus, none of which carries data.
 */
declare module '#core/bus/EventName' {
  interface BusData {
    CONNECT_SOCKET: undefined;
    HIDE_RECONNECT_VIEW: undefined;
    SOCKET_CLOSE: undefined;
    SOCKET_CONNECT: undefined;
    SOCKET_RECONNECT: undefined;
  }
}
