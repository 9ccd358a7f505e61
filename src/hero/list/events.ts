import type { HeroVo } from '../own/HeroVo';

declare module '#core/bus/EventName' {
  interface BusData {
    HERO_LIST_SELECT_ITEM: HeroVo;
    /** The heroes to list. Without data, all heroes of the player are listed. */
    OPEN_HERO_LIST_PANEL: readonly HeroVo[] | undefined;
    /** The data may be a `HeroEnterTab`. */
    SHOW_HERO_ENTER_PANEL: number | undefined;
  }
}
