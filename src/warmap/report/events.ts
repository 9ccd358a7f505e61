import type { MapFightReportVo } from '../army/log/MapFightReportVo';

declare module '#core/bus/EventName' {
  interface BusData {
    OPEN_FIGHT_COLLECT_DETAIL_PANEL: MapFightReportVo;
    OPEN_MAP_FAMOUS_BOSS_REPORT_PANEL: MapFightReportVo;
  }
}
