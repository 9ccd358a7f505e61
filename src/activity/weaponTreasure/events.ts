/**
 * Types the lottery's events and what they carry. As `export {}` makes this a module, the
 * declaration adds to `BusData` instead of declaring the bus anew.
 */
export {};

declare module '#core/bus/EventName' {
  interface BusData {
    GOD_WEAPON_TREASURE_INFO_UPDATE: undefined;
    GOD_WEAPON_TREASURE_TEMP_SELECT_ID_CHANGE: undefined;
    OPEN_GOD_WEAPON_TREASURE_SELECT_AWARD_PANEL: undefined;
    REQUEST_GOD_WEAPON_TREASURE_LOTTERY: undefined;
    REQUEST_GOD_WEAPON_TREASURE_RESET: undefined;
    REQUEST_GOD_WEAPON_TREASURE_SELECT: { readonly id: number };
    UPDATE_GOD_WEAPON_TREASURE_BUBBLE: undefined;
  }
}
