import type { GodHeroRoadInfoVo } from './records';

declare module '#core/bus/EventName' {
  interface BusData {
    /** The chapter to open; by default the furthest one that is open to the player. */
    OPEN_GOD_HERO_ROAD_MAIN_PANEL: number | undefined;
    /** Carries the stage's id. */
    OPEN_GOD_HERO_ROAD_BATTLE_VIEW: number;
    /** Carries the chapter. */
    OPEN_STAR_AWARD_PANEL: number;
    CLOSE_STAR_AWARD_PANEL: undefined;
    CLOSE_GOD_HERO_ROAD_CONDITION_PANEL: undefined;
    /** Carries the stage's id. */
    REQUEST_GOD_HERO_ROAD_BATTLE: number;
    REQUEST_GOD_HERO_ROAD_DAY_AWARD: undefined;
    /** Carries the star award's id. */
    REQUEST_GOD_HERO_ROAD_CHAPTER_AWARD: number;
    UPDATE_GOD_HERO_ROAD_PANEL: undefined;
    UPDATE_CHAPTER_AWARD_GET_VIEW: undefined;
    UPDATE_GOD_HERO_ROAD_RANK_INFO: undefined;
    UPDATE_GOD_HERO_ROAD_BATTLE_DATA: GodHeroRoadInfoVo | null;
  }
}
