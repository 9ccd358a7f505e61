export interface CityAttack {
  readonly embattleId: number;
  /** Without an id, or with 0, the city that was last chosen is attacked. */
  readonly cityId?: number;
}

declare module '#core/bus/EventName' {
  interface BusData {
    ATTACK_CITY: CityAttack | undefined;
  }
}
