/**
 * Declares the boss window's two bus events, both without data.
 */
export {};

declare module '#core/bus/EventName' {
  interface BusData {
    OPEN_SELF_BOSS_PANEL: undefined;
    UPDATE_SELF_BOSS_TIMES: undefined;
  }
}
