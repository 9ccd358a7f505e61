/*
 * Adds the war's events to the bus's own `BusData` by declaration merging, with the type of data
 * that goes with each event. `undefined` marks an event that carries nothing, and `number` a bare
 * id.
 */
import type { MapVo } from '#warmap/tile/MapVo';

declare module '#core/bus/EventName' {
  interface BusData {
    NATION_WAR_TASK_UPDATE: undefined;
    /** Carries the group of cities whose ranking has arrived. */
    NATION_WAR_RANK_UPDATE: number;
    NATION_WAR_SELECT_TYPE: undefined;
    NATION_WAR_FIRST_RANK_UPDATE: undefined;

    REQ_NATION_QUN_RANK: number;
    REQ_NATION_TASK: number;
    REQUEST_COUNTRY_WARPRE_AWARD_GET: { id: number };

    OPEN_COUNTRY_WAR_FIRST_RANK: { posX: number; posY: number };
    OPEN_COUNTRY_WARPRE_PANEL: undefined;
    CLOSE_COUNTRY_WARPRE_PANEL: undefined;

    OPEN_MAP_COUNTRY_WAR: MapVo;
    MAP_COUNTRY_WAR_UPDATE: undefined;
  }
}
