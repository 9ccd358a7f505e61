import type { MapCheckVo } from '#warmap/tile/MapCheckVo';
import type { MapPoint } from '#warmap/tile/MapConst';
import type { CityApplication } from './cityRecords';

declare module '#core/bus/EventName' {
  interface BusData {
    /** Asks the server for the tile's details, and then opens their window. */
    REQUEST_CITY_DETAIL: { posX: number; posY: number; hideControl?: boolean };
    /** Opens the same window as `OPEN_RUN_FOR_PANEL`, but from any scene: it leads to the city on the map first. */
    GO_TO_RUN_FOR: CityApplication;
    OPEN_MAP_CITY_REBUILD_CONFIRM_VIEW: { strContent: string; confirmCallBack: () => void };
    /** The number of the player's free and paid builds has changed, at capitals or at famous cities. */
    CITY_BUILD_COUNTS_UPDATE: undefined;

    /** Carries a tile that the player's nation can reach. */
    SEIZE_POS_REACHED: MapPoint;

    OPEN_RUN_FOR_PANEL: CityApplication;
    REQUEST_CITY_REBUILD_DATA: CityApplication;
    CITY_REBUILD_DATA_CALL_BACK: undefined;
    MAP_APPLY_FUN_FOR: CityApplication;
    MAP_APPLY_REPAIR: CityApplication;
    REQUEST_MAP_CITY_EVACUATE: { posX: number; posY: number };
    SEND_COUNTRY_CITY_GIVE_UP: { posX: number; posY: number };
    COUNTRY_CITY_GIVE_UP_SUCCESS: MapPoint;

    OPEN_CAPITAL_BUILD_PANEL: MapCheckVo;
    CAPITAL_BUILD_PANEL_CLOSE: undefined;
    CAPITAL_BUILD_SUCCESS: MapPoint;
    OPEN_FAMOUS_CITY_BUILD_PANEL: MapCheckVo;
    FAMOUS_CITY_BUILD_PANEL_CLOSE: undefined;
    FAMOUS_CITY_BUILD_SUCCESS: MapPoint;
    FAMOUS_CITY_GIVE_UP_SUCCESS: MapPoint;
  }
}
