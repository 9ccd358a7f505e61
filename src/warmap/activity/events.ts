/**
 * Declares `WAR_ACTIVITY_UPDATE` as an event without data: listeners read the manager instead.
 */
declare module '#core/bus/EventName' {
  interface BusData {
    WAR_ACTIVITY_UPDATE: undefined;
  }
}

export {};
