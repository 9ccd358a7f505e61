import type { HeroVo } from '../own/HeroVo';

declare module '#core/bus/EventName' {
  interface BusData {
    OPEN_SOUL_WEAPONS_AWAKEN_PANEL: { vo: HeroVo };
    OPEN_SOUL_WEAPONS_STRENGH_PANEL: { id: number };
    /**
     * `boolean` is true for the player's own hero. If it is false, only `heroId` and `soulWeaponLvl` of `vo` are used.
     */
    OPEN_SOUL_WEAPONS_TIP_VIEW: { vo: HeroVo; boolean: boolean };
    REQUEST_SOUL_WEAPONS_UPGRADE: number;
  }
}
