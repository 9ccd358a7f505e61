export {};

declare module '#core/bus/EventName' {
  interface BusData {
    /** A skill's blow has landed. */
    SKILL_ACTION_ATTACK_END: undefined;
  }
}
