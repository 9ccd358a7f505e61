import type { HeroComposeGridVo } from './records';

declare module '#core/bus/EventName' {
  interface BusData {
    HERO_CARD_COMPOSE_RESULT: undefined;
    HERO_SOUL_DECOMPOSE_UPDATE: undefined;
    /** `color` counts from green. */
    OPEN_HERO_CARD_COMPOSE_PRE: { country: number; color: number };
    /** The data is the tab: 0 for decomposing, 1 for composing. */
    OPEN_HERO_SOUL_PANEL: number | undefined;
    REQ_SOUL_COMPOSE: { id: number; list: readonly HeroComposeGridVo[] };
    REQ_SOUL_COMPOSE_SCORE_AWARD: { camp: number; score: number };
  }
}
