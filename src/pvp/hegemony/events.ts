/*
 * Adds the hegemony events to the bus's `BusData`, so that senders and listeners share one type
 * for the data of each event. The type import also makes this file a module, without which
 * `declare module` would declare a new module instead of extending the existing one.
 */
import type { HegemonyPlayerVo } from './records';

declare module '#core/bus/EventName' {
  interface BusData {
    HEGEMONY_FIGHT_LOG_UPDATE: undefined;
    HEGEMONY_MSG_VO_UPDATE: undefined;
    HEGEMONY_PLAYER_INFO_RETURN: HegemonyPlayerVo;
    /** Without `battle`, the defence teams are opened. */
    OPEN_HEGEMONY_BATTLE_PANEL:
      | { playerInfo?: HegemonyPlayerVo; battle?: boolean; logId?: number; index?: number }
      | undefined;
    OPEN_HEGEMONY_CHALLENGE_PANEL: undefined;
    OPEN_HEGEMONY_DEFENCE_TEAM_PANEL: undefined;
    OPEN_HEGEMONY_LOG_PANEL: undefined;
    OPEN_HEGEMONY_PANEL: undefined;
    /** The player's id. */
    OPEN_HEGEMONY_PLAYER_INFO_PANEL: string;
    OPEN_HEGEMONY_RANK_REWARD_PANEL: undefined;
    /** The id of the entry in the log. */
    REQUEST_HEGEMONY_FIGHT_REPLAY: number;
    /**
     * A `logId` other than 0 makes the challenge a revenge for that log entry.
     */
    SEND_HEGEMONY_BATTLE_CMD: { playerInfo: HegemonyPlayerVo; logId?: number };
    SEND_HEGEMONY_LOG_CMD: undefined;
    SEND_HEGEMONY_LOG_TIME_CMD: undefined;
    SEND_HEGEMONY_PLAYER_INFO_CMD: { playerId: string; isBattle?: boolean; logId?: number };
    SEND_HEGEMONY_RANK_VO_CMD: undefined;
    SEND_HEGEMONY_REFRESH_CMD: undefined;
    SEND_HEGEMONY_VO_CMD: undefined;
  }
}
