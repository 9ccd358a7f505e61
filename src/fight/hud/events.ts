/**
 * Adds an event without data to the bus's types. The empty export makes this a module, so the
 * declaration extends BusData.
 */
export {};

declare module '#core/bus/EventName' {
  interface BusData {
    LIGHT_ARMY_ADVISER_ATTACK_ICON: undefined;
  }
}
