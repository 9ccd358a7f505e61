declare module '#core/bus/EventName' {
  interface BusData {
    /** Carries the target's id. */
    GET_TASK_TARGET_AWARD: number;
  }
}
