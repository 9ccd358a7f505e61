import type { MapCheckVo } from '../tile/MapCheckVo';

declare module '#core/bus/EventName' {
  interface BusData {
    OPEN_CITY_WALL_DEFENSE_PANEL: undefined;
    OPEN_MAP_DEFENDING_TEAM_PANEL: MapCheckVo;
  }
}
