import type { HeroVo } from '../own/HeroVo';

declare module '#core/bus/EventName' {
  interface BusData {
    OPEN_SOUL_WEAPONS_AWAKEN_PANEL: { vo: HeroVo };
    OPEN_SOUL_WEAPONS_STRENGH_PANEL: { id: number };
    /** The flag says that he is the player's own; of another only `heroId` and `soulWeaponLvl` are read. */
    OPEN_SOUL_WEAPONS_TIP_VIEW: { vo: HeroVo; boolean: boolean };
    REQUEST_SOUL_WEAPONS_UPGRADE: number;
  }
}
