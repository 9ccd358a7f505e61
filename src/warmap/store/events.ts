import type { MapPoint } from '../tile/MapConst';
import type { MapVo } from '../tile/MapVo';
import type { MapChange, MapSeizeVo } from './WarfareMapManager';

declare module '#core/bus/EventName' {
  interface BusData {
    // Sent by `WarfareMapManager`, not on the bus.
    MAP_COLLECTS_UPDATE: undefined;
    MAP_POINT_RES_POS_UPDATE: { searchType: number; level: number };
    MAP_RADAR_ARR_UPDATE: undefined;
    /** The player has beaten a stronger monster than before. */
    MONSTER_MAX_LV_UPDATE: undefined;
    WARFARE_MAP_DATA_UPDATE: MapVo;
    WARFARE_MAP_SEIZE_UPDATE: Record<'deleteMapSeizeVoDic' | 'newMapSeizeVoDic', ReadonlyMap<string, MapSeizeVo>>;
    WARFARE_MAP_UPDATE: MapChange;

    /** Sent on the bus when nations' cities have come into view, to ask for their levies. */
    MAP_PART_LEVY_LIST_SEND: readonly MapPoint[];
  }
}
