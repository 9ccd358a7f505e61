import type { MapFightReportVo } from './MapFightReportVo';

declare module '#core/bus/EventName' {
  interface BusData {
    OPEN_FIGHT_COLLECT_DETAIL_PANEL: MapFightReportVo;
    OPEN_MAP_FAMOUS_BOSS_REPORT_PANEL: MapFightReportVo;
    /** Sent by `WarfareManager`, not on the bus. */
    MAP_FIGHT_LOG_ADD: MapFightReportVo;

    BATTLE_LOG_DELETE_UPDATE: undefined;
    UPDATE_BATTLE_LOG_BUBBLE: undefined;
    /** Marks logs as read. All logs in one event must have the same `MapBattleLogType`. */
    SEND_BATTLE_LOG_BUBBLE: readonly (readonly [tab: number, id: string | number])[];
    SEND_BATTLE_LOG_DELETE_CMD: readonly [tab: number, fightIds: readonly string[]];

    OPEN_FIELD_BOSS_REPORT_PANEL: MapFightReportVo;
    OPEN_FIGHT_COUNTRY_DETAILS_PANEL: MapFightReportVo;
    OPEN_FIGHT_DETAILS_PANEL: MapFightReportVo;
    OPEN_FIGHT_MONSTER_DETAIL_PANEL: MapFightReportVo;
    OPEN_ROYAL_BATTLE_REPORT_PANEL: MapFightReportVo;
  }
}
