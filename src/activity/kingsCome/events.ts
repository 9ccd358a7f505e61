import type { PropVo } from '#items/prop/PropVo';

declare module '#core/bus/EventName' {
  interface BusData {
    CLOSE_KINGS_COME_PANEL: undefined;
    /** Carries the task's type. */
    KINGS_COME_GET_AWARD: number;
    KINGS_COME_GET_FINAL_AWARD: undefined;

    KINGS_COME_GET_AWARD_UPDATE: undefined;
    KINGS_COME_GET_FINAL_AWARD_UPDATE: undefined;
    /** Carries the awards that were claimed. */
    KINGS_COME_SHOW_AWARD: readonly PropVo[];
  }
}
