export interface CityAttack {
  readonly embattleId: number;
  /** Without it, or with 0, the city that was last chosen. */
  readonly cityId?: number;
}

declare module '#core/bus/EventName' {
  interface BusData {
    ATTACK_CITY: CityAttack | undefined;
  }
}
