/*
 * Adds the events for advancing a piece to `BusData`, so that their payloads are checked; it holds
 * types alone.
 */
import type { PropVo } from '../prop/PropVo';

declare module '#core/bus/EventName' {
  interface BusData {
    /** A piece that is worn. */
    OPEN_EQUIP_ADVANCE_PANEL: PropVo;
    REQUEST_NEXT_EQUIP_DATA: { equipId: number; heroId: number };
    REQUEST_EQUIP_ADVANCE: { equipId: number; heroId: number };
    UPDATE_NEXT_EQUIP_DATA: undefined;
    EQUIP_ADVANCE_SUCCESS: { id: number; tId: number; heroId: number };
  }
}
