import type { PropVo } from '#items/prop/PropVo';
import type { MapCheckVo } from '../tile/MapCheckVo';
import type { MapPoint } from '../tile/MapConst';

/** Where the player wants to be on the map; at his city without `pos`. */
export interface MapJump {
  readonly pos?: MapPoint;
  readonly showMenu?: boolean;
  /** The tile is asked for anew. */
  readonly updatePos?: boolean;
  readonly callBack?: () => void;
  readonly thisObject?: unknown;
}

declare module '#core/bus/EventName' {
  interface BusData {
    ENTER_WARFARE_MAP: MapJump | undefined;

    MAP_CENTER_CHANGE: MapPoint;
    COUNTRY_BATTLE_POS: MapPoint;
    REQUEST_LOOK_OVER_MAP_DATA: MapPoint;
    REQUEST_MAP_DATA_AROUND_CUR_POSITION: undefined;
    REQUEST_MAP_DATA_LIST: MapPoint | undefined;
    MAP_CHECK_VIEW_SEND: { targetX: number; targetY: number };
    MAP_CHECK_VO_UPDATE: MapCheckVo;

    /** Type 1 adds the bookmark, 2 removes it. */
    MAP_COLLECT_CHANGE: { type: number; targetX: number; targetY: number };
    MAP_COLLECTS_SEND: undefined;

    MAP_POINT_RES_SEARCH_SEND: { searchType: number; level: readonly number[] };
    /** Searches, and leads to what is found with its menu. */
    MAP_SEARCH_POINT_RES: { searchType: number; level: readonly number[] };
    /** May say with which kind of tile, and which level, it begins. */
    OPEN_SEARCH_POINT_RES_PANEL: { type?: number; lv?: number } | undefined;
    CLOSE_SEARCH_POINT_RES_PANEL: undefined;
    /** The same from any scene. */
    /** May carry the `MapType` to look for. */
    MOVE_AND_OPEN_SEARCH_POINT_RES_PANEL: number | undefined;

    REQUEST_SWEEP_BATTLE_COUNT: { lvl: number; count: number };
    OPEN_MONSTER_SWEEP_AWARD_PANEL: { lvl: number; count: number; awards: PropVo[] };
    OPEN_TREASURE_BOX_AWARD_PANEL: { level: number; awards: PropVo[] };
    REQUEST_TREASUREBOX_SHARE: MapPoint;
    REQUEST_COLLECT_SPECIAL_RESOURCE: number;
    REQUEST_RECEIVE_SPECIAL_RESOURCE: number;

    CITY_WALL_AUTO_SUP_CHANGE: boolean;
    /** `propId` is an item, or a kind of move that costs none. */
    MAP_MOVE_CITY: { posX: number; posY: number; propId: number; areaId: number; otherArg?: string };
  }
}
