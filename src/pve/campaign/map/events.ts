declare module '#core/bus/EventName' {
  interface BusData {
    /** If `cityId` is 0, the next city is shown. */
    OPEN_CITY_ENEMY_EMBATTLE_PANEL: { cityId: number; embattleId?: number; isDirectlyAttack?: boolean };
    OPEN_CITY_BATTLE_MAP_VIEW: undefined;
    CLOSE_CITY_BATTLE_MAP_VIEW: undefined;
  }
}

export {};
