import type { PropVo } from '../prop/PropVo';

declare module '#core/bus/EventName' {
  interface BusData {
    /** A treasure or a war horse in the bag. */
    OPEN_EQUIP_DECOMPSE_PANEL: PropVo;
    UPDATE_EQUIP_DECOMPSE_PANEL: undefined;
  }
}
