import type { HeroVo } from '../own/HeroVo';

declare module '#core/bus/EventName' {
  interface BusData {
    /** Null for a hero that the player doesn't own. */
    HERO_HEAD_CLICK_EVENT: HeroVo | null;
    HERO_HEAD_VIEW_CLICK: HeroVo;
    HERO_HEAD_VIEW_SELECT: HeroVo;
  }
}
