/**
 * Types the data of the red packet events. The empty export makes this a module, so the
 * declaration extends BusData instead of replacing it.
 */
export {};

declare module '#core/bus/EventName' {
  interface BusData {
    REQUEST_REDPACKET_AWARD: { id: number };
    REQUEST_REDPACKET_AWARD_WITHDRAW: undefined;
    UPDATE_RED_PACKET_PANEL: undefined;
  }
}
