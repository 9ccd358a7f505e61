/**
 * Adds the event that reports changed packs, without data.
 */
declare module '#core/bus/EventName' {
  interface BusData {
    GOD_WEAPON_MALL_UPDATE: undefined;
  }
}

export {};
