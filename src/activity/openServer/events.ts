import type { HeroNumRankCfgVo } from './rank/records';

declare module '#core/bus/EventName' {
  interface BusData {
    // Claims and their success. They carry the target's id, which for level targets is the level.
    GET_ACT_LEVEL_AWARD: number;
    GET_HERO_NUM_AWARD: number;
    GET_SELF_FIGHT_AWARD: number;
    ACT_LEVEL_AWARD_GET_SUCCESS: number;

    // These ask the server for a ranking.
    GET_FIGHT_RANK_INFO: undefined;
    HERO_NUM_RANK_PAENL_UPDATE_VIEW: undefined;
    LEVEL_RANK_UPDATE_VIEW: undefined;

    /** Carries the position of the row in the power ranking. */
    OPEN_BOX: number;
    OPEN_HERO_RANK_BOX: HeroNumRankCfgVo;
    OPEN_LEVEL_RANK_BOX: HeroNumRankCfgVo;
  }
}
