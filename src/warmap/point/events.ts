/*
 * Adds the payload types of two field boss events to the bus.
 */
import type { MapVo } from '../tile/MapVo';

declare module '#core/bus/EventName' {
  interface BusData {
    /** @awaits bosses */
    OPEN_FIELD_BOSS_MASS_PANEL: MapVo;
    /** @awaits bosses */
    REQUEST_FIELD_BOSS_WAR_DATA: { posX: number; posY: number };
  }
}
