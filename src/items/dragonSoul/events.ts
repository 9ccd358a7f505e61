/*
 * Adds the dragon soul events to the shared map of bus events, with the data that goes with each.
 * The augmentation exists for the type checker alone, so nothing here runs. Events typed
 * `undefined` carry no data, and those that start with SEND carry the fields of a request.
 */
import type { PropVo } from '../prop/PropVo';

interface Soul {
  /** The hero who wears the soul; 0 if it lies in the bag. */
  readonly heroId: number;
  readonly itemId: number;
}

declare module '#core/bus/EventName' {
  interface BusData {
    OPEN_DRAGON_SOUL_WEAR_PANEL: { pos: number; heroId: number; propVo: PropVo | null };
    OPEN_DRAGON_SOUL_SKILL_VIEW_PANEL: undefined;
    OPEN_DRAGON_SOUL_COMPOSE_AWARD_PANEL: undefined;
    OPEN_DRAGON_SOUL_QUENCH_PANEL: PropVo;
    OPEN_DRAGON_SOUL_QUENCH_VIEW_PANEL: PropVo;
    OPEN_DRAGON_SOUL_REBUILD_PANEL: PropVo;
    /**
     * `itemId` and `oldHeroId` may be left out; the fields of the same names in C_DRAGON_SOUL_WEAR
     * start at 0.
     */
    SEND_DRAGON_SOUL_WEAR: { opType: number; heroId: number; pos: number; itemId?: number; oldHeroId?: number };
    SEND_DRAGON_SOUL_COMPOSE: undefined;
    SEND_DRAGON_SOUL_COMPOSE_AWARD_GET: undefined;
    SEND_DRAGON_SOUL_REBUILD: Soul & { isLucky: boolean };
    SEND_DRAGON_SOUL_REBUILD_SAVE: Soul;
    SEND_DRAGON_SOUL_QUENCH_VIEW: Soul;
    SEND_DRAGON_SOUL_QUENCH: Soul;
    DRAGON_SOUL_INFO_UPDATE: undefined;
    DRAGON_SOUL_COMPOSE_COMPLETE: { success: boolean };
    DRAGON_SOUL_COMPOSE_AWARD_GET: undefined;
    DRAGON_SOUL_QUENCH: PropVo;
    DRAGON_SOUL_QUENCH_VIEW: PropVo;
    DRAGON_SOUL_REBUILD: PropVo;
    DRAGON_SOUL_REBUILD_SAVE: PropVo;
    DRAGON_SOUL_SELECT: { select: boolean; id: number };
    SELECT_DRAGON_SOUL_COMPLETE: undefined;
  }
}
