import type { HeroVo } from '#hero/own/HeroVo';

interface ArmyToTile {
  embattleId: number;
  posX: number;
  posY: number;
}

declare module '#core/bus/EventName' {
  interface BusData {
    MAP_SELECT_HERO_ITEM: HeroVo;

    /** @awaits field bosses */
    REQUEST_FIELD_BOSS_JOIN: ArmyToTile & { attackId: string };
  }
}
