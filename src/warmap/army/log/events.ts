import type { MapFightReportVo } from './MapFightReportVo';
import type { InvestigateMsgVo } from './messages';

declare module '#core/bus/EventName' {
  interface BusData {
    /** Heard on `WarfareManager`. */
    MAP_FIGHT_LOG_ADD: MapFightReportVo;

    BATTLE_LOG_DELETE_UPDATE: undefined;
    UPDATE_BATTLE_LOG_BUBBLE: undefined;
    UPDATE_INVESTIGATE_LOG: undefined;
    /** Marks logs as read; all are of one kind. */
    SEND_BATTLE_LOG_BUBBLE: readonly (readonly [tab: number, id: string | number])[];
    SEND_BATTLE_LOG_DELETE_CMD: readonly [tab: number, fightIds: readonly string[]];
    SEND_INVESTIGATE_LOG_DELETE_CMD: readonly number[];

    /** The passing notice of who has scouted whom. */
    SHOW_INVESTIGATE_LOG_TIPS: InvestigateMsgVo;
    OPEN_FIELD_BOSS_REPORT_PANEL: MapFightReportVo;
    OPEN_FIGHT_COUNTRY_DETAILS_PANEL: MapFightReportVo;
    OPEN_FIGHT_DETAILS_PANEL: MapFightReportVo;
    OPEN_FIGHT_MONSTER_DETAIL_PANEL: MapFightReportVo;
    OPEN_ROYAL_BATTLE_REPORT_PANEL: MapFightReportVo;
  }
}
