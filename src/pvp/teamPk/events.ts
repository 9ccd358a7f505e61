/*
 * Adds the team fights' events to the bus's own interface by declaration merging, so that the data
 * of each event is checked by type. It consists of types alone. The import makes it a module,
 * which it must be for the declaration to extend the bus and not to replace it.
 */
import type { TeamPKMemberVo, TeamPKTeamInfoVo } from './records';

declare module '#core/bus/EventName' {
  interface BusData {
    CLOSE_TEAM_PK_REWARD_PANEL: undefined;
    OPEN_TEAM_PK_ADD_MEMBER_PANEL: undefined;
    OPEN_TEAM_PK_CHALLENGE_PANEL: undefined;
    OPEN_TEAM_PK_CREATE_PANEL: undefined;
    OPEN_TEAM_PK_EMBATTLE_PANEL: undefined;
    OPEN_TEAM_PK_LOG_PANEL: undefined;
    OPEN_TEAM_PK_MEMBER_INFO_PANEL: TeamPKMemberVo;
    OPEN_TEAM_PK_ORDER_PANEL: undefined;
    OPEN_TEAM_PK_PANEL: undefined;
    OPEN_TEAM_PK_REWARD_PANEL: undefined;
    OPEN_TEAM_PK_TEAM_CONDITION_PANEL: undefined;
    OPEN_TEAM_PK_TEAM_HALL_PANEL: undefined;
    /**
     * `vo` is the team to show. Rows that open the card pass `showTeamFight` as false unless told
     * otherwise.
     */
    OPEN_TEAM_PK_TEAM_INFO_PANEL: { vo: TeamPKTeamInfoVo; showTeamFight?: boolean };
    OPEN_TEAM_PK_TEAM_RENAME_PANEL: undefined;
    /**
     * Carries no data: the manager stores the message first, and receivers read it there.
     */
    TEAM_PK_BATTLE_DATA_UPDATE: undefined;
    TEAM_PK_EXIT_TEAM: undefined;
    TEAM_PK_FIGHT_LOG_UPDATE: undefined;
    TEAM_PK_INVITE_TEAM_UPDATE: undefined;
    TEAM_PK_JOIN_IN_TEAM: undefined;
    TEAM_PK_MY_TEAM_INFO_UPDATE: undefined;
    /** The ids of the teams. */
    TEAM_PK_ONE_KEY_APPLY_TEAM: readonly string[];
    TEAM_PK_SEARCH_PLAYER_UPDATE: undefined;
    TEAM_PK_SEARCH_TEAM_UPDATE: undefined;
    TEAM_PK_STAGE_AWARD_UPDATE: undefined;
    TEAM_PK_TEAM_APPLY_PLAYER_UPDATE: undefined;
    TEAM_PK_TEAM_MEMEBER_UPDATE: undefined;
    TEAM_PK_TEAM_RANK_UPDATE: undefined;
  }
}
