/**
 * Adds an event that carries no data to the bus's map.
 */
declare module '#core/bus/EventName' {
  interface BusData {
    GROWUP_SELECT_UPDATE: undefined;
  }
}

export {};
