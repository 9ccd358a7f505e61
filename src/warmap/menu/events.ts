import type { MapCheckVo } from '../tile/MapCheckVo';
import type { MapVo } from '../tile/MapVo';

declare module '#core/bus/EventName' {
  interface BusData {
    // Sent by the buttons and marks of a tile.
    OPEN_MAP_OUTPUT_PANEL: MapCheckVo;
    OPEN_MAP_VILLAGE_DETAIL_PANEL: MapCheckVo;
    OPEN_CITY_DETAIL_PANEL: { vo: MapCheckVo; hideControl?: boolean };
    /** An officer calls his nation to his city. */
    OPEN_COUNTRY_CALL_PANEL: undefined;
    /** Shows the call to the nation that comes from this city. */
    OPEN_CALL_BACK_VIEW: MapVo;
  }
}
