import type { Container } from '#engine/display/Container';
import type { CityVo } from './CityVo';
import type { TalkLine } from './rows';

/** Where the campaign is to open, and what it is to show there. */
export interface CityMapTarget {
  /** A region. */
  readonly mapId?: number;
  /** The city whose enemies, or with `isSweep` whose sweeps, are shown. */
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
  /** The top layer without it. */
  readonly parent?: Container;
  callback(param?: unknown): void;
  readonly thisObj?: unknown;
  readonly param?: unknown;
}

declare module '#core/bus/EventName' {
  interface BusData {
    SHOW_CITY_MAP: CityMapTarget | undefined;
    /** The scene is on the screen and no window of its own is about to cover it: the time to ask for captives. */
    CITY_MAP_SETTLED: undefined;
    /** `currentCityEnemyList` is that of the city with this id. */
    CITY_ENEMY_DATA_CALLBACK: number;
    OPEN_BATTELE_PRE_PANEL: undefined;
    UPDATE_BATTELE_PRE_VIEW: undefined;
    SEND_MONSTOR_GETSTATE: undefined;
    SEND_MONSTOR_GETAWARD: number;
    UPDATE_MONSTER_STATE: undefined;
    /** On a `CityVo`. */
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
    /** Lets a picture fly from that point of the stage to the player's experience. */
    EVENT_FLY_EXP_ICON: { url: string; point: { x: number; y: number } };
  }
}
