declare module '#core/bus/EventName' {
  interface BusData {
    /** Without a city above 0 it shows the next one. */
    OPEN_CITY_ENEMY_EMBATTLE_PANEL: { cityId: number; embattleId?: number; isDirectlyAttack?: boolean };
    OPEN_CITY_BATTLE_MAP_VIEW: undefined;
    CLOSE_CITY_BATTLE_MAP_VIEW: undefined;
  }
}

export {};
