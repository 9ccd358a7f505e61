/**
 * Types the data of the weapon music events. The export makes this a module, so the declaration
 * below extends BusData instead of declaring the bus module anew.
 */
export {};

declare module '#core/bus/EventName' {
  interface BusData {
    /** Carries a box's id. */
    OPEN_GOD_WEAPON_MUSIC_BOX_PANEL: number;
    REQUEST_GET_GOD_WEAPON_MUSIC_STAGE_AWARD: { readonly id: number };
    UPDATE_GOD_WEAPON_MUSIC_BUBBLE: undefined;
    UPDATE_GOD_WEAPON_MUSIC_VIEW: undefined;
  }
}
