/**
 * Types the data that goes with the war token's two events.
 */
export {};

declare module '#core/bus/EventName' {
  interface BusData {
    REQUEST_KINGDOM_WAR_TOKEN_AWARD: { rankId: number; stageId: number };
    UPDATE_KINGDOM_WAR_TOKEN_PANEL: undefined;
  }
}
