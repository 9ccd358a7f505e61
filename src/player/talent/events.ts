/**
 * Declares the talent events on the bus and the data that each carries; undefined stands for an
 * event without data.
 */
declare module '#core/bus/EventName' {
  interface BusData {
    OPEN_TALENT_PANEL: undefined;
    OPEN_TALENT_PROGRESS_PANEL: { groupId: number; id: number };
    SEND_TALENT_LV_CFG: { id: number; lvList: number[] };
    /** These two carry the group. */
    SEND_TALENT_RESET: number;
    SEND_TALENT_USE: number;
    SEND_TALENT_UPGRADE: { groupId: number; id: number; type: number };
    TALENT_LV_CFG_UPDATE: undefined;
    TALENT_UPDATE: undefined;
  }
}
