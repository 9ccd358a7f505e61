/*
 * Adds the city's events to the bus's `BusData`, which maps the name of an event to the type of
 * the data sent with it. It holds types only and leaves nothing to run. An entry of `undefined`
 * carries no data, and one with `| undefined` may be sent with or without it.
 */
import type { JumpParams } from '#guide/functionOpen/jumps';
import type { MainCityMapConfigVo } from '../city/MainCityMapConfigVo';
import type { CityTarget } from './CityEntrance';
import type { MoveRequest, QueueIconTap } from './CityUsher';

/**
 * The imports above make this file a module, so this block extends the existing interface instead
 * of declaring a new module.
 */
declare module '#core/bus/EventName' {
  interface BusData {
    CLOSE_BUILDVIEW: undefined;
    ENTER_MAINCITY_MAP: undefined;
    FIND_PLACE_AND_OPEN_BUILD_PANEL: number | undefined;
    HIDE_MAINCITY_MAP: undefined;
    LEFT_TOP_ICON_CLICK: QueueIconTap;
    MAINCITY_MOVE_TO_BUILD: MoveRequest;
    MOVE_TO_BUILD_BY_BUILDID: { buildId: number; needTween?: boolean };
    MOVE_TO_BUILD_BY_TASK: JumpParams;
    OPEN_BUILDVIEW: MainCityMapConfigVo;
    OPEN_BUILD_QUEUE_VIEW: undefined;
    OPEN_BUILD_UP_GRADE: { id: number; ismax?: boolean };
    OPEN_MAIN_CITY_BUFF_PANEL: undefined;
    OPEN_MIN_BUILDING_UPGRADE: undefined;
    OPEN_MIN_COPPER_COIN_MINE_UPGRADE: undefined;
    OPEN_MIN_FOOD_UPGRADE: undefined;
    OPEN_MIN_STONE_UPGRADE: undefined;
    OPEN_MIN_WOOD_UPGRADE: undefined;
    SEND_SCIENCE_DATA: undefined;
    SHOW_MAINCITY_MAP: CityTarget | undefined;
    SHOW_MAINCITY_MAP_COMPLETE: undefined;
    SHOW_MAIN_CITY_BUILDING: undefined;
    SHOW_MAIN_CITY_GUIDE: undefined;
    UPDATE_RAGIONCITY_DATA: undefined;
    UPDATE_SCIENCE_STUDY: undefined;
    VISIBLE_SCENE_VIEW: boolean;
  }
}
