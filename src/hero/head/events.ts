import type { HeroVo } from '../own/HeroVo';

declare module '#core/bus/EventName' {
  interface BusData {
    /** The data is null if the player doesn't have the hero. */
    HERO_HEAD_CLICK_EVENT: HeroVo | null;
    HERO_HEAD_VIEW_CLICK: HeroVo;
    HERO_HEAD_VIEW_SELECT: HeroVo;
  }
}
