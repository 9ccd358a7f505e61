declare module '#core/bus/EventName' {
  interface BusData {
    /** The target's id. */
    GET_TASK_TARGET_AWARD: number;
  }
}
