import type { MapCheckVo } from '../tile/MapCheckVo';

declare module '#core/bus/EventName' {
  interface BusData {
    OPEN_MAP_PLAYER_INFO_PANEL: MapCheckVo;
    OPEN_MAP_POINT_DETAILS_PANEL: MapCheckVo;
    /** By the report's id. */
    OPEN_INVESTIGATE_DETAILS_PANEL: number;
    /** The same for a report on the player himself. */
    OPEN_INVESTIGATE_SELF_DETAILS_PANEL: number;
  }
}
