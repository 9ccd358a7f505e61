/**
 * Adds three events and their data types to the bus.
 */
declare module '#core/bus/EventName' {
  interface BusData {
    OPEN_MILITARYRANKSYSTEM_VIEW: undefined;
    SEND_TALENT_ATTR_BY_TYPE: number;
    TALENT_ATTR_BY_TYPE: { type: number; data: number };
  }
}
