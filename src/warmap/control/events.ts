import type { PropVo } from '#items/prop/PropVo';
import type { MapCheckVo } from '../tile/MapCheckVo';
import type { MapPoint } from '../tile/MapConst';

/** Where the player wants to be on the map. Without `pos` that is his city. */
export interface MapJump {
  readonly pos?: MapPoint;
  readonly showMenu?: boolean;
  /** Asks the server for the tile's latest state. */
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
    /** Searches for a tile, leads the view there and opens the tile's menu. */
    MAP_SEARCH_POINT_RES: { searchType: number; level: readonly number[] };
    /** `type` and `lv` preselect a kind of tile and its level. */
    OPEN_SEARCH_POINT_RES_PANEL: { type?: number; lv?: number } | undefined;
    CLOSE_SEARCH_POINT_RES_PANEL: undefined;
    /** Opens the search from any scene. The data is the `MapType` to look for. */
    MOVE_AND_OPEN_SEARCH_POINT_RES_PANEL: number | undefined;

    REQUEST_SWEEP_BATTLE_COUNT: { lvl: number; count: number };
    OPEN_MONSTER_SWEEP_AWARD_PANEL: { lvl: number; count: number; awards: PropVo[] };
    OPEN_TREASURE_BOX_AWARD_PANEL: { level: number; awards: PropVo[] };
    REQUEST_TREASUREBOX_SHARE: MapPoint;
    REQUEST_COLLECT_SPECIAL_RESOURCE: number;
    REQUEST_RECEIVE_SPECIAL_RESOURCE: number;

    CITY_WALL_AUTO_SUP_CHANGE: boolean;
    /** `propId` is an item, or the number of a kind of move that costs no item. */
    MAP_MOVE_CITY: { posX: number; posY: number; propId: number; areaId: number; otherArg?: string };
  }
}
