/**
 * Types three events of the bus as carrying no data.
 */
declare module '#core/bus/EventName' {
  interface BusData {
    FIGHTING_POWER_ANIMATION_COMPLETED: undefined;
    PET_FIGHT_CHANGE: undefined;
    TALENT_FIGHT_CHANGE: undefined;
  }
}
