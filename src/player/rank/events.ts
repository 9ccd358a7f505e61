/**
 * Adds the events of the rank windows to the bus, each with the type of its data; undefined means
 * that it carries none.
 */
declare module '#core/bus/EventName' {
  interface BusData {
    CLOSE_MILITARYRANKSYSTEM_VIEW: undefined;
    /** Carries the type of the task. */
    MILITARYRANK_AWARD_DRAW: number;
    MILITARYRANK_AWARD_GET_SUCCESS: undefined;
    MILITARYRANK_AWARD_STATE_UPDATE: undefined;
    MILITARYRANK_TASK_UPDATE: undefined;
    OPEN_MILITARYRANKALLPRIVILEGE_VIEW: undefined;
    OPEN_MILITARYRANKSALARYEVERYDAY_VIEW: undefined;
    SEND_MILITARYRANK_TAKE_AWARD: undefined;
    SEND_MILITARYRANK_UPGRADE: undefined;
  }
}
