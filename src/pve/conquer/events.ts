declare module '#core/bus/EventName' {
  interface BusData {
    /** The floor to open; by default the highest one that is open to the player. */
    OPEN_BATTLE_ALL_DIMENSIONS_PANEL: number | undefined;
    OPEN_CONQUER_BATTLE_VIEW: number;
    REQUEST_CONQUER_BATTLE: number;
    OPEN_SELECT_SOUL_WEAPON_PANEL: undefined;
    CLOSE_SELECT_SOUL_WEAPON_PANEL: undefined;
    /** `id` is the id of the choice, `tid` that of the weapon. */
    SELECT_SOUL_WEAPON: { floor: number; id: number; tid: number };
    REQUEST_CONQUER_SOUL_WEAPON_DATA: undefined;
    UPDATE_CONQUER_SOUL_WEAPON_DATA: undefined;
    OPEN_PASS_CONDITION_PANEL: undefined;
    CLOSE_PASS_CONDITION_PANEL: undefined;
    UPDATE_CONQUER_PANEL_VIEW: undefined;
  }
}

export {};
