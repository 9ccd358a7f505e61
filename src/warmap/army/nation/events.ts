/*
 * Adds the payload types of the nation city events to the shared `BusData` interface, and has no
 * effect at run time. Events typed `undefined` carry no data, so their listeners have to read the
 * state elsewhere; the others carry a tile, a point, or a city position with the kind of request.
 */
import type { MapCheckVo } from '../../tile/MapCheckVo';
import type { MapPoint } from '../../tile/MapConst';
import type { MapVo } from '../../tile/MapVo';

interface City {
  readonly posX: number;
  readonly posY: number;
}

export interface CityApplication extends City {
  /** One of `RebuildType`. */
  readonly type: number;
}

/**
 * Merges into the existing module only while this is a module itself, which its top-level imports
 * and exports ensure.
 */
declare module '#core/bus/EventName' {
  interface BusData {
    /** Heard on `WarfareManager`. */
    MAP_LEVY_LIST_UPDATE: undefined;
    MAP_LEVY_LIST_SEND: undefined;
    /** Type 0 is the plain levy. */
    MAP_LEVY_SEND: City & { readonly levyType: number };

    OPEN_MAP_COUNTRY_WAR: MapVo;
    MAP_COUNTRY_WAR_UPDATE: undefined;
    /** The player's nation can get to that tile. */
    SEIZE_POS_REACHED: MapPoint;

    OPEN_RUN_FOR_PANEL: CityApplication;
    REQUEST_CITY_REBUILD_DATA: CityApplication;
    CITY_REBUILD_DATA_CALL_BACK: undefined;
    MAP_APPLY_FUN_FOR: CityApplication;
    MAP_APPLY_REPAIR: CityApplication;
    REQUEST_MAP_CITY_EVACUATE: City;
    SEND_COUNTRY_CITY_GIVE_UP: City;
    COUNTRY_CITY_GIVE_UP_SUCCESS: undefined;

    OPEN_CAPITAL_BUILD_PANEL: MapCheckVo;
    CAPITAL_BUILD_PANEL_CLOSE: undefined;
    CAPITAL_BUILD_SUCCESS: MapPoint;
    OPEN_FAMOUS_CITY_BUILD_PANEL: MapCheckVo;
    FAMOUS_CITY_BUILD_PANEL_CLOSE: undefined;
    FAMOUS_CITY_BUILD_SUCCESS: MapPoint;
    FAMOUS_CITY_GIVE_UP_SUCCESS: undefined;
  }
}
