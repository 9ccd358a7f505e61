import type { ArenaVo, Opponent } from './records';

declare module '#core/bus/EventName' {
  interface BusData {
    ARENA_FIGHT_LOG_UPDATE: undefined;
    ARENA_MSG_VO_UPDATE: undefined;
    ARENA_RANK_VO_UPDATE: undefined;
    ARENA_REACH_REWARD_UPDATE: undefined;
    /** Without an opponent, the defence team is opened. */
    OPEN_ARENA_BATTLE_PANEL: Opponent | undefined;
    OPEN_ARENA_CHALLENGE_COUNT_BUY_PANEL: ArenaVo | undefined;
    /** The data may be the page to open. */
    OPEN_ARENA_PANEL: number | undefined;
    OPEN_ARENA_PLAYER_DETAIL_PANEL: Opponent;
    OPEN_ARENA_RANK_PANEL: undefined;
    /** The id of the entry in the log. */
    REQUEST_ARENA_FIGHT_REPLAY: number;
    SEND_ARENA_BATTLE_CMD: Opponent;
    SEND_ARENA_LOG_CMD: undefined;
    SEND_ARENA_LOG_TIME_CMD: undefined;
    /** `type` is an `InfoPurpose`. */
    SEND_ARENA_PLAYER_INFO_CMD: { type: number; playerId: string; logId?: number };
    SEND_ARENA_REFRESH_CMD: undefined;
    SEND_ARENA_VO_CMD: undefined;
    SEND_REACHREWARD_REC: number;
    SEND_REACHREWARD_REQ: undefined;
  }
}
