/*
 * Adds this mode's events to the `BusData` interface of the event bus, so that each event name is
 * tied to the type of data it carries. The import and export at top level make this a module,
 * which is why `declare module` extends the existing interface instead of declaring a new module.
 * An event typed `undefined` carries no data. The code exists only as types and leaves nothing
 * behind at run time.
 */
import type { BattleKey, TotalWarBattleDetailVo, TotalWarGroupVo, TotalWarPlayerVo, TotalWarRankVo } from './records';

export interface ZoneNews {
  readonly season: number;
  readonly zoneId: number;
  readonly list: readonly TotalWarGroupVo[];
}

declare module '#core/bus/EventName' {
  interface BusData {
    SEND_TOTAL_WAR_DATA: undefined;
    /** A grade, or 0 for all players. */
    SEND_TOTAL_WAR_RANK: number;
    /**
     * A player's id. It stays a string, as in `TotalWarBasePlayerVo`, because a number can't hold
     * every 64-bit id exactly.
     */
    SEND_TOTAL_WAR_PLAYER_INFO: string;
    SEND_TOTAL_WAR_TASK_GET: number;
    SEND_TOTAL_WAR_LOG: undefined;
    SEND_TOTAL_WAR_LOG_TIME: undefined;
    SEND_TOTAL_WAR_REFRESH: undefined;
    SEND_TOTAL_WAR_BATTLE: undefined;
    /** The id of an entry in the log. */
    SEND_TOTAL_WAR_PLAYBACK: number;
    SEND_TOTAL_WAR_TOP_LIST: { season: number; type: number };
    SEND_TOTAL_WAR_BATTLE_ZONE_INFO: { season: number; battleZone: number; battleIdList?: number[] };
    SEND_TOTAL_WAR_BATTLE_DETAIL: BattleKey;
    SEND_TOTAL_WAR_TOP_PLAYBACK: { seasonId: number; zoneId: number; battleId: number; playbackId: string };
    SEND_TOTAL_WAR_LIKE: string;

    OPEN_TOTAL_WAR_PANEL: undefined;
    OPEN_TOTAL_WAR_AWARD_PANEL: undefined;
    CLOSE_TOTAL_WAR_AWARD_PANEL: undefined;
    /** The player's record, or his id if the sender has no record. */
    OPEN_TOTAL_WAR_PLAYER_INFO_PANEL: { type: number; data: TotalWarPlayerVo } | { type: number; playerId: string };
    OPEN_TOTAL_WAR_MATCHING_PANEL: undefined;
    OPEN_TOTAL_WAR_CHALLENGE: undefined;
    OPEN_TOTAL_WAR_DEPLOY_TEAM_PANEL: undefined;
    OPEN_TOTAL_WAR_BATTLE_LIST_PANEL: { index: number } | undefined;
    OPEN_TOTAL_WAR_LOG_PANEL: undefined;
    OPEN_TOTAL_WAR_GRADE_PANEL: undefined;
    OPEN_TOTAL_WAR_GRADE_CHANGE_PANEL: { oldScore: number; score: number };
    OPEN_TOTAL_WAR_TOP_FIGHT_RECORD_PANEL: { season: number; zoneId: number };
    /** Without a key, the match that was shown last is opened. */
    OPEN_TOTAL_WAR_BATTLE_DETAIL_PANEL: BattleKey | undefined;

    TOTAL_WAR_DATA_UPDATE: undefined;
    TOTAL_WAR_REFESH: undefined;
    /**
     * The message `M_TOTAL_WAR_RANK` holds only the list, so the sender of this event has to add
     * the grade.
     */
    TOTAL_WAR_RANK_UPDATE: { grade: number; list: readonly TotalWarRankVo[] };
    TOTAL_WAR_FIGHT_LOG_UPDATE: undefined;
    TOTAL_WAR_PLAYER_INFO_UPDATE: TotalWarPlayerVo;
    TOTAL_WAR_TASK_SET: undefined;
    TOTAL_WAR_TASK_UPDATE: undefined;
    /**
     * Season and type tell a listener which request the list answers; `GloryPage` drops lists that
     * don't fit its present choice.
     */
    TOTAL_WAR_TOP_LIST_UPDATE: { season: number; type: number; list: readonly TotalWarPlayerVo[] };
    /** The ids of the matches that have changed. */
    TOTAL_WAR_TOP_UPDATE: readonly number[];
    TOTAL_WAR_BATTLE_ZONE_INFO_UPDATE: ZoneNews;
    /**
     * Has the same shape as the event above, so the data alone doesn't tell a listener which of
     * the two has come.
     */
    TOTAL_WAR_BATTLE_ZONE_INFO_UPDATE_PART: ZoneNews;
    TOTAL_WAR_BATTLE_DETAIL_UPDATE: TotalWarBattleDetailVo;
  }
}
