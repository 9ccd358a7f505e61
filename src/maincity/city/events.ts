/*
 * Gives the city's events on the shared bus their types: each key is an event's name, and its
 * value the data sent with it. Nothing here runs, as the imports and the declaration exist for the
 * compiler alone.
 */
import type { MainCityBuildLvVo } from './MainCityBuildLvVo';
import type { BuildWorkVo } from './MainCityManager';

/**
 * TypeScript merges these keys into `BusData` only if the path leads to the module that declares
 * it.
 */
declare module '#core/bus/EventName' {
  interface BusData {
    BUILDING_CHANGE: MainCityBuildLvVo;
    BUILDING_LEVEL_CHANGE: { vo: MainCityBuildLvVo; originalLv: number };
    BUILD_QUEUE_COUNT_CHANGE: undefined;
    BUILD_WORK_CHANGE: undefined;
    BUILD_WORK_UPDATE: Record<number, readonly BuildWorkVo[]>;
    GAMEPANEL_RED_TIP: { state: number };
    GET_BUILDING_QUEUE_DATA: undefined;
    MAINCITY_LEVEL_DATA: number | undefined;
    MAINCITY_RED_TIP: number | undefined;
    MAIN_CITY_DELETE_RES_BUILD: { buildId: number; posId: number };
    MAIN_CITY_UPDATE_RES_BUILD: MainCityBuildLvVo;
    SEND_ALL_BUILD_LV_REQ: undefined;
    SEND_BUILDING_WHARF_AWARD_GET: undefined;
    SEND_BUILD_ON_PLOT: { kind: number; posId: number };
    SEND_BUILD_QUEUE_COUNT: { type: number };
    SEND_MAINCITY_BUILD_UPLV: { id: number; type: number };
    VIP_BUILD_QUEUE_TIME_CHANGE: undefined;
  }
}
