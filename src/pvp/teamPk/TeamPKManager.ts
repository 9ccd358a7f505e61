/*
 * Keeps the player's state of the team fights between the server's messages and the windows. The
 * update methods turn a message's records into view objects, store them, and then send an event
 * without data, so listeners read the new state from here. Getters work out the period, the
 * player's rights and the reminders at each call, from the stored records and the clock. Changes
 * that may affect a reminder also have the main city's bubble checked again.
 */
import { ClaimState, claimOrder, claimStateOf } from '#activity/shared/ClaimState';
import { EventName, type Signal } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { ConfigTable } from '#core/config/ConfigTable';
import { SystemIconID } from '#core/const/SystemIconID';
import { GameManager } from '#core/state/GameManager';
import { Manager } from '#core/state/Manager';
import { SystemOpenManager } from '#guide/functionOpen/SystemOpenManager';
import { RoleManager } from '#player/role/RoleManager';
import { STAGE_AWARD_CODES } from '#pve/stage/awardRows';
import { checkMainCityBuildBubble } from '../entrance/pvpModes';
import { isOwnId } from '../shared/Combatant';
import { RankRewardVo } from '../shared/RankRewardVo';
import * as wire from './messages';
import {
  battleDataOf,
  type FightTeamPKResultVo,
  memberOf,
  type TeamPKBattleDataVo,
  type TeamPKLogVo,
  type TeamPKMemberVo,
  TeamPKStageRewardVo,
  type TeamPKTeamInfoVo,
  teamLogOf,
  teamOf,
} from './records';
import { periodAt, TeamPKRules } from './rules';

/**
 * Rounding lets a bound be met up to half a unit early: with a start at 100, a clock of 99.5
 * already counts as 100.
 */
const now = () => Math.round(GameManager.getInstance().clientTime);

/** Adds new entries at the front of the list. Known ones are replaced in their places. */
function merge<Entry>(list: Entry[] | null | undefined, news: readonly Entry[], key: keyof Entry): void {
  if (!list) return;
  // Entries are put in front one by one, so news come out reversed: [B, C] merged into [A] gives
  // [C, B, A]. An entry that occurs twice in the news is found the second time and replaced, not
  // doubled.
  for (const entry of news) {
    const at = list.findIndex((known) => known[key] === entry[key]);
    if (at < 0) list.unshift(entry);
    else list[at] = entry;
  }
}

/**
 * The new state has to be stored before this is called, since the receivers of the event read it
 * from the manager.
 */
function announce(event: Signal): void {
  checkMainCityBuildBubble();
  GameDispatcher.send(event);
}

class TeamPKManager extends Manager {
  readonly config = new ConfigTable(TeamPKRules);
  readonly stageAwards = new ConfigTable(TeamPKStageRewardVo, 'id');
  readonly seasonRankAwards = new ConfigTable(RankRewardVo, 'id');
  myTeamInfo: TeamPKTeamInfoVo | null = null;
  /** Both lists are null until the server has sent them completely. Updates before that are ignored. */
  inviteTeamList: TeamPKTeamInfoVo[] | null = null;
  applyPlayerList: TeamPKMemberVo[] | null = null;
  searchTeamList: TeamPKTeamInfoVo[] = [];
  searchPlayerList: TeamPKMemberVo[] = [];
  rankList: TeamPKTeamInfoVo[] = [];
  battleData: TeamPKBattleDataVo | null = null;
  battleLogs: TeamPKLogVo[] = [];
  fightTeamPKResultVo: FightTeamPKResultVo | null = null;
  /** When the list of players to invite can be refreshed again, in the server's seconds. */
  nextRefreshTime = 0;
  /**
   * Set when the main window opens. From then on, energy that is left no longer counts as a
   * reminder.
   */
  private hasBeenOpened = false;
  /**
   * Logs with a greater id than this one are new.
   */
  private readLogId = 0;
  /** The player's states. They aren't stored in the table's rows, since those stay after a logout. */
  private readonly states = new Map<number, ClaimState>();

  /**
   * While the table has no row, default rules are returned, so callers needn't check for
   * undefined.
   */
  get rules(): TeamPKRules {
    return this.config.all()[0] ?? new TeamPKRules();
  }

  get period(): { startTime: number; endTime: number } {
    return periodAt(this.rules, now());
  }

  /**
   * The end itself is outside: in a period from 100 to 200, 199 is open and 200 is closed.
   */
  get isActivityOpen(): boolean {
    const { startTime, endTime } = this.period;
    return startTime <= now() && now() < endTime;
  }

  set isOpenTeamPK(value: boolean) {
    this.hasBeenOpened = value;
    checkMainCityBuildBubble();
  }

  get isLeader(): boolean {
    return isOwnId(this.myTeamInfo?.leader?.playerId ?? wire.NO_ID);
  }

  get isFighting(): boolean {
    return this.myTeamInfo?.status === wire.TeamStatus.FIGHTING;
  }

  get isTeamFull(): boolean {
    return (this.myTeamInfo?.memberList.length ?? 0) >= wire.TEAM_SIZE;
  }

  /**
   * Applicants count for the leader alone. A list that hasn't arrived counts as empty.
   */
  get hasApplicants(): boolean {
    return this.isLeader && !!this.applyPlayerList?.length;
  }

  /** Whether an invitation or an application waits for the player's answer. */
  get owesAnswer(): boolean {
    // With a team, only applicants matter, and only until the fight begins. Without one, only
    // invitations do.
    return this.myTeamInfo ? !this.isFighting && this.hasApplicants : !!this.inviteTeamList?.length;
  }

  get canChallenge(): boolean {
    return this.isLeader && this.isFighting && (this.battleData?.energy ?? 0) > 0;
  }

  /** The awards, those that can be claimed first. */
  get stageAwardList(): TeamPKStageRewardVo[] {
    const order = ({ id }: TeamPKStageRewardVo) => claimOrder(this.stateOf(id));
    // Equal claim orders give 0, so the ids decide and the awards of one state keep a fixed
    // sequence.
    return this.stageAwards.all().sort((a, b) => order(a) - order(b) || a.id - b.id);
  }

  stateOf(stageAwardId: number): ClaimState {
    return this.states.get(stageAwardId) ?? ClaimState.LOCKED;
  }

  getMemberVo(playerId: string): TeamPKMemberVo | undefined {
    return this.myTeamInfo?.memberList.find((member) => member.playerId === playerId);
  }

  getAwardBubbleState(): boolean {
    return [...this.states.values()].includes(ClaimState.READY);
  }

  checkHasNewLog(): boolean {
    return this.battleLogs.some(({ logId }) => logId > this.readLogId);
  }

  checkBubble(): boolean {
    if (!SystemOpenManager.getInstance().getSystempOpenConfigVo(SystemIconID.TEAM_PK)?.isOpened) return false;
    // Energy reminds the leader only until he has opened the window once.
    const remindsOfEnergy = !this.hasBeenOpened && this.canChallenge;
    const waits = this.owesAnswer || remindsOfEnergy || this.checkHasNewLog();
    // An award that is ready shows the bubble even outside the period. The other reminders need an
    // open activity, because the player couldn't act on them.
    return this.getAwardBubbleState() || (waits && this.isActivityOpen);
  }

  /**
   * Called without a record when the player has no team any more. Joining and leaving are told
   * only when he passes between having a team and having none: a record of team 8 directly after
   * team 5 sends neither event, just the update.
   */
  updateMyTeamInfo(record?: wire.TeamPKTeamInfoMsgVo): void {
    const player = RoleManager.selfPlayerVo;
    // Has to be read before the player's team id is overwritten below; otherwise neither change
    // could be noticed.
    const hadTeam = player.teamPKTeamId !== wire.NO_ID;
    this.myTeamInfo = record ? teamOf(record) : null;
    player.teamPKTeamId = this.myTeamInfo?.teamId ?? wire.NO_ID;
    if (hadTeam && !record) GameDispatcher.send(EventName.TEAM_PK_EXIT_TEAM);
    if (!hadTeam && player.teamPKTeamId !== wire.NO_ID) GameDispatcher.send(EventName.TEAM_PK_JOIN_IN_TEAM);
    announce(EventName.TEAM_PK_MY_TEAM_INFO_UPDATE);
  }

  /** Updates some members. The team's leader and power are updated only by its next complete record. */
  updateTeamMember(records: readonly wire.TeamPKMemberMsgVo[]): void {
    merge(this.myTeamInfo?.memberList, records.map(memberOf), 'playerId');
    GameDispatcher.send(EventName.TEAM_PK_TEAM_MEMEBER_UPDATE);
  }

  removeMember(playerId: string): void {
    const team = this.myTeamInfo;
    // If the player himself is removed, the whole team is dropped, which also tells that he left
    // it. For others, only the member list is replaced.
    if (isOwnId(playerId)) this.updateMyTeamInfo();
    else if (team) team.memberList = team.memberList.filter((member) => member.playerId !== playerId);
    GameDispatcher.send(EventName.TEAM_PK_TEAM_MEMEBER_UPDATE);
  }

  setInviteTeamList(teams: TeamPKTeamInfoVo[] | null): void {
    this.inviteTeamList = teams;
    announce(EventName.TEAM_PK_INVITE_TEAM_UPDATE);
  }

  updateInviteTeamList({ inviteList }: wire.M_TEAM_PK_TEAM_INVITE_UPDATE): void {
    merge(this.inviteTeamList, inviteList.map(teamOf), 'teamId');
    announce(EventName.TEAM_PK_INVITE_TEAM_UPDATE);
  }

  removeInvitations({ teamIds }: wire.M_TEAM_PK_TEAM_INVITE_DELETE): void {
    // The view objects hold ids as strings, so the message's ids are converted before they are
    // compared.
    const gone = teamIds.map(String);
    // A list that hasn't arrived stays null, so that it isn't mistaken for a complete, empty one.
    this.setInviteTeamList(this.inviteTeamList?.filter(({ teamId }) => !gone.includes(teamId)) ?? null);
  }

  setApplyPlayerList(players: TeamPKMemberVo[] | null): void {
    this.applyPlayerList = players;
    announce(EventName.TEAM_PK_TEAM_APPLY_PLAYER_UPDATE);
  }

  updateTeamApplyPlayerList({ applyLisit }: wire.M_TEAM_PK_TEAM_APPLY_UPDATE): void {
    merge(this.applyPlayerList, applyLisit.map(memberOf), 'playerId');
    announce(EventName.TEAM_PK_TEAM_APPLY_PLAYER_UPDATE);
  }

  removeApplicants({ playerIds }: wire.M_TEAM_PK_TEAM_APPLY_DELETE): void {
    // Converted for the same reason as the team ids of removed invitations.
    const gone = playerIds.map(String);
    this.setApplyPlayerList(this.applyPlayerList?.filter(({ playerId }) => !gone.includes(playerId)) ?? null);
  }

  updateBattleData(message: wire.M_TEAM_PK_BATTLE_DATA): void {
    this.battleData = battleDataOf(message);
    announce(EventName.TEAM_PK_BATTLE_DATA_UPDATE);
  }

  updateLogs({ list, readLogId }: wire.M_TEAM_PK_LOG): void {
    // The logs and the mark of the last one read are replaced together, as the ids are compared
    // with that mark.
    this.battleLogs = list.map(teamLogOf);
    this.readLogId = readLogId;
    announce(EventName.TEAM_PK_FIGHT_LOG_UPDATE);
  }

  markLogsRead(): void {
    // The old mark takes part in the maximum, so it never moves back, and an empty list leaves it
    // as it is. With a mark of 6 and logs 4 and 9 it becomes 9.
    this.readLogId = Math.max(this.readLogId, ...this.battleLogs.map(({ logId }) => logId));
    checkMainCityBuildBubble();
  }

  /**
   * Takes the awards' states. The ids in the message aren't those of the table, so both lists are sorted by id and
   * matched by their order.
   */
  updateStageAwardData({ list }: wire.M_TEAM_PK_STAGE_LIST): void {
    // Sorted as a copy, which leaves the message's own list untouched.
    const told = [...list].sort((a, b) => a.id.value - b.id.value);
    // Cut to the number of states received: with five awards and three states, the last two awards
    // keep what they had, which is LOCKED if nothing was ever told.
    for (const [at, { id }] of this.stageAwards.all().slice(0, told.length).entries()) {
      this.states.set(id, claimStateOf(told[at].status.value, STAGE_AWARD_CODES));
    }
    announce(EventName.TEAM_PK_STAGE_AWARD_UPDATE);
  }
}

export const teamPK = (): TeamPKManager => TeamPKManager.getInstance();
