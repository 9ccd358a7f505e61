import type { Container } from '#engine/display/Container';
import type { CityVo } from './CityVo';
import type { TalkLine } from './rows';

/** The region in which the campaign opens, and what it shows there. */
export interface CityMapTarget {
  /** The region's id. */
  readonly mapId?: number;
  /** The city whose enemies are shown; with `isSweep`, its window for sweeps. */
  readonly cityId?: number;
  /** Shows the enemies of the next city. */
  readonly isSelect?: boolean;
  readonly isSweep?: boolean;
  /** The item that the sweeps are for. */
  readonly sweepTargetId?: number;
  readonly notShowLoadView?: boolean;
}

interface CityDialogue {
  readonly dialogData: readonly TalkLine[];
  /** The layer on which the dialogue is shown; by default the top one. */
  readonly parent?: Container;
  callback(param?: unknown): void;
  readonly thisObj?: unknown;
  readonly param?: unknown;
}

declare module '#core/bus/EventName' {
  interface BusData {
    SHOW_CITY_MAP: CityMapTarget | undefined;
    /**
     * Sent when the campaign's scene is on the screen and has opened the requested window, if there is one. Only then
     * may the window of the captives open.
     */
    CITY_MAP_SETTLED: undefined;
    /** `currentCityEnemyList` now has the enemies of the city with this id. */
    CITY_ENEMY_DATA_CALLBACK: number;
    OPEN_BATTELE_PRE_PANEL: undefined;
    UPDATE_BATTELE_PRE_VIEW: undefined;
    SEND_MONSTOR_GETSTATE: undefined;
    SEND_MONSTOR_GETAWARD: number;
    UPDATE_MONSTER_STATE: undefined;
    /** Sent by a `CityVo` about itself. */
    UPDATE_CITY_VO: CityVo;

    SHOW_CITY_BATTLE_DIALOG_VIEW: CityDialogue;

    OPEN_CITY_SWEEP_PANEL: { cityVo: CityVo; requestSweepCount: number; targetId?: number };
    OPEN_CITY_SWEEP_DETAILS_PANEL: CityVo;
    OPEN_CITY_CONQUER_INCOME_VIEW: undefined;
    OPEN_CITY_PASS_AWARD_PANEL: undefined;
    UPDATE_CITY_PASS_AWARD_PANEL: undefined;
    OPEN_CHAPTERAWARD_VIEW: import('./MapManager').ChapterAward;
    UPDATE_CHAPTERAWARD_TIPS: undefined;
    UPDATE_CHAPTERAWARD_VIEW: undefined;
    /** Makes a picture fly from `point`, on the stage, to the bar of the player's experience. */
    EVENT_FLY_EXP_ICON: { url: string; point: { x: number; y: number } };
  }
}
