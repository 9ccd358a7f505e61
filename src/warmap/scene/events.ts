import type { MapPoint } from '../tile/MapConst';
import type { MapVo } from '../tile/MapVo';

declare module '#core/bus/EventName' {
  interface BusData {
    /** Selects the tile unless `selectGrid` is false. */
    MAP_MOVE_TO_POINT: { pos: MapPoint; isTween?: boolean; selectGrid?: boolean };
    /** The view has come into the area with this id. */
    ENTER_WORLD_AREA: number;
    /** A city's levy has changed. */
    MAP_CITY_LEVY: undefined;
    /** The data says whether the large minimap covers the scene. */
    SHOW_World_MAP_STATES: boolean;
    /** Asks all views that show the camera's place to update. */
    UPDATE_WARFARE_MAP_POSITION: undefined;
    UPDATE_WARFARE_MAP_WAR_RED_BUBBLE: undefined;
    /** With a tile, opens the choice for moving the city there. Without one, asks for coordinates to look at. */
    OPEN_MOVE_POINT_PANEL: MapPoint | undefined;

    OPEN_MAP_MONSTER_PANEL: MapVo;
    OPEN_MAP_SPECIAL_RESOURCE_PANEL: MapVo;
    OPEN_MAP_MOVE_CITY_VIEW: MapPoint;
    OPEN_MAP_WAR_LIST: undefined;
    OPEN_MANOR_GUIDE: undefined;
    OPEN_ROYAL_BATTLE_PANEL: undefined;
    OPEN_ROYAL_FIGHT_PANEL: undefined;
  }
}
