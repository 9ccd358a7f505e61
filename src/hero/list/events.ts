import type { HeroVo } from '../own/HeroVo';

declare module '#core/bus/EventName' {
  interface BusData {
    HERO_LIST_SELECT_ITEM: HeroVo;
    /** Those to pick from; otherwise all the player's. */
    OPEN_HERO_LIST_PANEL: readonly HeroVo[] | undefined;
    /** May carry a `HeroEnterTab`. */
    SHOW_HERO_ENTER_PANEL: number | undefined;
  }
}
