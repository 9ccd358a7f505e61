import type { MapFightReportVo } from '../army/log/MapFightReportVo';

declare module '#core/bus/EventName' {
  interface BusData {
    OPEN_FIGHT_COLLECT_DETAIL_PANEL: MapFightReportVo;
    /** @awaits bosses */
    OPEN_MAP_FAMOUS_BOSS_REPORT_PANEL: MapFightReportVo;
    /** @awaits bosses */
    OPEN_FIELD_BOSS_MAIN_PANEL: undefined;
  }
}
