/*
 * Links the team battles' windows and data with the server. Events open and close windows, the
 * server's messages go into the shared manager `teamPK()`, and the sending methods turn calls into
 * commands. Several commands are answered by one common message that carries the command's id and
 * a code. `untilAnswered` uses it to settle the request, while `onProtoReturnMsgHandler` uses it
 * to inform the player and close a window. For a report or a replay, the two sides are left in the
 * manager, where the result view finds them.
 */
import { ClaimState } from '#activity/shared/ClaimState';
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { SystemIconID } from '#core/const/SystemIconID';
import { TEXT_EVENT_OVER } from '#core/text/words';
import { type Attempt, attempt } from '#core/wire/Attempt';
import { Int64 } from '#core/wire/Int64';
import { FightController } from '#fight/control/FightController';
import { FightType } from '#fight/data/enums';
import { FightManager } from '#fight/data/FightManager';
import { M_FIGHT_DATA_LIST } from '#fight/data/messages';
import { mayUse } from '#guide/functionOpen/mayUse';
import { Message } from '#ui/message/Message';
import { GetRewardTipsPanel } from '#ui/reward/GetRewardTipsPanel';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import type { WindowName } from '#ui/window/windows';
import * as wire from './messages';
import { memberOf, sideOf, teamOf } from './records';
import { teamPK } from './TeamPKManager';

const TEXT_CREATED = 33227;
const TEXT_LEFT = 33230;
const TEXT_ENTERED = 33231;
const TEXT_KICKED = 33232;
const TEXT_LEAD_GIVEN = 33233;
const TEXT_ORDER_SET = 33234;

/** For each command, the text that is shown after its success, and the window that closes then. */
const SUCCESSES = new Map<number, readonly [textId: number, window?: WindowName]>([
  [wire.C_TEAM_PK_TEAM_CREATE.CMD, [TEXT_CREATED, 'teamPK.TeamPKCreateTeamPanel']],
  [wire.C_TEAM_PK_TEAM_QUIT.CMD, [TEXT_LEFT]],
  [wire.C_TEAM_PK_JOIN.CMD, [TEXT_ENTERED, 'teamPK.TeamPKTeamHallPanel']],
  [wire.C_TEAM_PK_TEAM_KICK.CMD, [TEXT_KICKED]],
  [wire.C_TEAM_PK_TEAM_LEADER_CHANGE.CMD, [TEXT_LEAD_GIVEN]],
  [wire.C_TEAM_PK_TEAM_BATTLE_SORT.CMD, [TEXT_ORDER_SET]],
]);

/**
 * Windows that open without arguments or conditions. An event that carries data or needs a check
 * has its own listener in `listNotification`.
 */
const WINDOWS = [
  [EventName.OPEN_TEAM_PK_ADD_MEMBER_PANEL, 'teamPK.TeamPKAddPlayerPanel'],
  [EventName.OPEN_TEAM_PK_CHALLENGE_PANEL, 'teamPK.TeamPKChallengePanel'],
  [EventName.OPEN_TEAM_PK_CREATE_PANEL, 'teamPK.TeamPKCreateTeamPanel'],
  [EventName.OPEN_TEAM_PK_LOG_PANEL, 'teamPK.TeamPKLogPanel'],
  [EventName.OPEN_TEAM_PK_ORDER_PANEL, 'teamPK.TeamPKTeamOrderPanel'],
  [EventName.OPEN_TEAM_PK_REWARD_PANEL, 'teamPK.TeamPKRewardPanel'],
  [EventName.OPEN_TEAM_PK_TEAM_CONDITION_PANEL, 'teamPK.TeamPKTeamConditionPanel'],
  [EventName.OPEN_TEAM_PK_TEAM_RENAME_PANEL, 'teamPK.TeamPKTeamRenamePanel'],
] as const;

/** The windows about the player's own team. They close when he no longer has one. */
const TEAM_WINDOWS = [
  'teamPK.TeamPKAddPlayerPanel',
  'teamPK.TeamPKChallengePanel',
  'teamPK.TeamPKMemberInfoPanel',
  'teamPK.TeamPKTeamConditionPanel',
  'teamPK.TeamPKTeamOrderPanel',
  'teamPK.TeamPKTeamRenamePanel',
] as const;

/** Makes the request wait for the message in which the server says whether the command has succeeded. */
function untilAnswered(request: Attempt): Attempt<unknown> {
  const { M_TEAM_PK_TEAM_PROTO_RETURN: Answer } = wire;
  const [command] = request.commands;
  // The id must be compared because other commands are answered by the same message. For an answer
  // with this command's id, code 0 completes the request and code 5 fails it; an answer with
  // another id does neither, and the request goes on waiting.
  return request
    .until(Answer, ({ protoId, errCode }) => protoId === command.id && errCode <= 0)
    .unless(Answer, ({ protoId, errCode }) => protoId === command.id && errCode > 0);
}

export class TeamPKController extends Controller {
  override listNotification(): void {
    // If `creatPanel` gives no panel, the event has no effect. The same holds for the other
    // listeners that open a window.
    for (const [event, name] of WINDOWS) this.addEventListener(event, () => PopPanelManager.creatPanel(name)?.open());
    this.addEventListener(EventName.OPEN_TEAM_PK_PANEL, () => {
      // The main window opens only if `mayUse` allows the function.
      if (mayUse(SystemIconID.TEAM_PK)) PopPanelManager.creatPanel('teamPK.TeamPKPanel')?.open();
    });
    this.addEventListener(EventName.OPEN_TEAM_PK_TEAM_HALL_PANEL, () =>
      PopPanelManager.creatPanel('teamPK.TeamPKTeamHallPanel')?.showHall(),
    );
    this.addEventListener(EventName.OPEN_TEAM_PK_EMBATTLE_PANEL, () =>
      PopPanelManager.creatPanel('teamPK.TeamPKEmbattlePanel')?.showFormation(),
    );
    this.addEventListener(EventName.OPEN_TEAM_PK_MEMBER_INFO_PANEL, ({ data }) =>
      PopPanelManager.creatPanel('teamPK.TeamPKMemberInfoPanel')?.showPanel(data),
    );
    this.addEventListener(EventName.OPEN_TEAM_PK_TEAM_INFO_PANEL, ({ data }) =>
      PopPanelManager.creatPanel('teamPK.TeamPKTeamInfoPanel')?.showPanel(data.vo, data.showTeamFight),
    );
    this.addEventListener(EventName.CLOSE_TEAM_PK_REWARD_PANEL, () =>
      PopPanelManager.closePanel('teamPK.TeamPKRewardPanel'),
    );
    // Depends on the event and not on the answer to `sendQuitCmd`, so the windows also close when
    // the team is lost in another way.
    this.addEventListener(EventName.TEAM_PK_EXIT_TEAM, this.closeTeamWindows, this);
  }

  override registerMsgHandler(): void {
    const { socket } = this;
    const manager = teamPK();
    // An empty list passes `undefined` on to the manager.
    socket.addMsgListener(wire.M_TEAM_PK_MY_TEAM_INFO, ({ list }) => manager.updateMyTeamInfo(list[0]));
    socket.addMsgListener(wire.M_TEAM_PK_RANK, ({ list }) => {
      // The list is replaced before the event goes out, so that a listener reading the manager
      // finds the new ranks. The two search results below keep the same order.
      manager.rankList = list.map(teamOf);
      this.dispatcherEvent(EventName.TEAM_PK_TEAM_RANK_UPDATE);
    });
    socket.addMsgListener(wire.M_TEAM_PK_TEAM_CREATE, ({ team }) => manager.updateMyTeamInfo(team));
    socket.addMsgListener(wire.M_TEAM_PK_TEAM_SEARCH_TEAM, ({ list }) => {
      manager.searchTeamList = list.map(teamOf);
      this.dispatcherEvent(EventName.TEAM_PK_SEARCH_TEAM_UPDATE);
    });
    socket.addMsgListener(wire.M_TEAM_PK_TEAM_INVITE_LIST, ({ inviteList }) =>
      manager.setInviteTeamList(inviteList.map(teamOf)),
    );
    socket.addMsgListener(wire.M_TEAM_PK_TEAM_INVITE_UPDATE, manager.updateInviteTeamList, manager);
    socket.addMsgListener(wire.M_TEAM_PK_TEAM_INVITE_DELETE, manager.removeInvitations, manager);
    socket.addMsgListener(wire.M_TEAM_PK_TEAM_APPLY_LIST, ({ list }) => manager.setApplyPlayerList(list.map(memberOf)));
    socket.addMsgListener(wire.M_TEAM_PK_TEAM_APPLY_UPDATE, manager.updateTeamApplyPlayerList, manager);
    socket.addMsgListener(wire.M_TEAM_PK_TEAM_APPLY_DELETE, manager.removeApplicants, manager);
    socket.addMsgListener(wire.M_TEAM_PK_TEAM_MEMBER_UPDATE, ({ list }) => manager.updateTeamMember(list));
    // The id arrives as an `Int64`, but the manager is given a string.
    socket.addMsgListener(wire.M_TEAM_PK_MEMBER_QUIT, ({ playerId }) => manager.removeMember(playerId.toString()));
    socket.addMsgListener(wire.M_TEAM_PK_TEAM_SEARCH_PLAYER, ({ list }) => {
      manager.searchPlayerList = list.map(memberOf);
      this.dispatcherEvent(EventName.TEAM_PK_SEARCH_PLAYER_UPDATE);
    });
    // This listener works apart from the requests in `untilAnswered`. It shows errors and
    // successes even for a command that was sent without waiting for an answer.
    socket.addMsgListener(wire.M_TEAM_PK_TEAM_PROTO_RETURN, this.onProtoReturnMsgHandler, this);
    socket.addMsgListener(wire.M_TEAM_PK_BATTLE_DATA, manager.updateBattleData, manager);
    socket.addMsgListener(wire.M_TEAM_PK_STAGE_LIST, manager.updateStageAwardData, manager);
    socket.addMsgListener(wire.M_TEAM_PK_LOG, manager.updateLogs, manager);
    // Only stores the two sides. `FightTeamPKResultView` reads them from the manager when it is
    // shown.
    socket.addMsgListener(wire.M_TEAM_PK_REPORT, ({ attacker, defender }) => {
      manager.fightTeamPKResultVo = { attacker: sideOf(attacker), defender: sideOf(defender), isReplay: false };
    });
    socket.addMsgListener(wire.M_TEAM_PK_PLAYBACK, this.playReplay, this);
  }

  sendTeamInfoCmd(): void {
    this.socket.request(wire.C_TEAM_PK_MY_TEAM_INFO);
  }

  sendRankCmd(): void {
    this.socket.request(wire.C_TEAM_PK_RANK);
  }

  sendLogCmd(): void {
    this.socket.request(wire.C_TEAM_PK_LOG);
  }

  sendLogTimeCmd(): void {
    // The logs count as read in the client at once, without waiting for the server.
    teamPK().markLogsRead();
    this.socket.request(wire.C_TEAM_PK_LOG_TIME);
  }

  sendPlaybackCmd(logId: number): void {
    // The wait ends with the playback message, but the replay itself is started by `playReplay`,
    // which listens to the same message.
    attempt(wire.C_TEAM_PK_PLAYBACK, { logId }).until(wire.M_TEAM_PK_PLAYBACK);
  }

  sendBattleCmd(teamId: string): void {
    // A successful challenge is answered with the fight's data and not with the common message, so
    // `untilAnswered` isn't used here.
    FightController.getInstance().awaitFight(attempt(wire.C_TEAM_PK_BATTLE, { teamId }).until(M_FIGHT_DATA_LIST));
  }

  sendStageAwardListCmd(): void {
    this.socket.request(wire.C_TEAM_PK_STAGE_LIST);
  }

  sendGetStageAwardCmd(id: number): void {
    // The items are noted before the request, since the list that arrives with the answer may
    // change the stage's entry.
    const props = teamPK().stageAwards.get(id)?.props ?? [];
    // A stage list alone doesn't prove that this reward was taken, so the request also waits until
    // the state of `id` is `TAKEN`. That check reads the manager, which therefore has to take in
    // the message first. A stage without known items opens no reward window.
    attempt(wire.C_TEAM_PK_STAGE_REWARD, { id })
      .until(wire.M_TEAM_PK_STAGE_LIST, () => teamPK().stateOf(id) === ClaimState.TAKEN)
      .done(() => props.length && GetRewardTipsPanel.show(props));
  }

  /**
   * Nothing is returned to the caller, because `SUCCESSES` already names the text to show and the
   * window to close.
   */
  sendCreateTeamCmd(teamName: string, needLv: number, needFight: number, needVerify: number): void {
    untilAnswered(attempt(wire.C_TEAM_PK_TEAM_CREATE, { teamName, needLv, needFight, needVerify }));
  }

  /**
   * `SUCCESSES` has no entry for this command, so a success shows no text here and closes nothing.
   * The caller gets the request and can react to its outcome.
   */
  sendUpdateConditionCmd(teamName: string, needLv: number, needFight: number, needVerify: number): Attempt<unknown> {
    return untilAnswered(attempt(wire.C_TEAM_PK_TEAM_UPDATE_CONDITION, { teamName, needLv, needFight, needVerify }));
  }

  /**
   * Sends the ids in the order given, each converted from a string to an `Int64`.
   */
  sendBattleSortCmd(playerIds: string[]): Attempt<unknown> {
    return untilAnswered(attempt(wire.C_TEAM_PK_TEAM_BATTLE_SORT, { playerIds: playerIds.map(Int64.of) }));
  }

  sendChangeLeaderCmd(playerId: string): Attempt<unknown> {
    return untilAnswered(attempt(wire.C_TEAM_PK_TEAM_LEADER_CHANGE, { playerId }));
  }

  sendKickMemberCmd(playerId: string): Attempt<unknown> {
    return untilAnswered(attempt(wire.C_TEAM_PK_TEAM_KICK, { playerId }));
  }

  /**
   * The answer only brings up the text. The team's windows close on `TEAM_PK_EXIT_TEAM`.
   */
  sendQuitCmd(): void {
    untilAnswered(attempt(wire.C_TEAM_PK_TEAM_QUIT));
  }

  /** Enters the team for the battles. */
  sendJoinCmd(): void {
    untilAnswered(attempt(wire.C_TEAM_PK_JOIN));
  }

  /**
   * Doesn't wait for an answer. If the server replies with an error code,
   * `onProtoReturnMsgHandler` still shows it.
   */
  sendInviteCmd(playerId: string): void {
    this.socket.request(wire.C_TEAM_PK_TEAM_INVITE, { playerId });
  }

  sendSearchTeamCmd(): void {
    this.socket.request(wire.C_TEAM_PK_TEAM_SEARCH_TEAM);
  }

  sendSearchPlayerCmd(name = ''): void {
    this.socket.request(wire.C_TEAM_PK_TEAM_SEARCH_PLAYER, { name });
  }

  sendTeamApplyCmd(teamIds: string[]): void {
    this.socket.request(wire.C_TEAM_PK_TEAM_APPLY, { teamIds: teamIds.map(Int64.of) });
  }

  /**
   * Returns the request, so that the caller can wait for the outcome; `sendTeamInviteOpCmd` does
   * the same exchange without handing it back.
   */
  sendTeamApplyOpCmd(op: number, playerId: string): Attempt<unknown> {
    return untilAnswered(attempt(wire.C_TEAM_PK_TEAM_APPLY_OP, { op, playerId }));
  }

  sendTeamInviteOpCmd(op: number, teamId: string): void {
    untilAnswered(attempt(wire.C_TEAM_PK_TEAM_INVITE_OP, { op, teamId }));
  }

  private closeTeamWindows(): void {
    // The open windows are noted before any is closed, because the message below depends on
    // whether there were some.
    const open = TEAM_WINDOWS.filter((name) => PopPanelManager.getPanel(name)?.isPop);
    for (const name of open) PopPanelManager.closePanel(name);
    // A player who loses his team while the event is still running isn't told that it is over, nor
    // is one who had none of these windows open.
    if (open.length && !teamPK().isActivityOpen) Message.say(TEXT_EVENT_OVER);
  }

  private onProtoReturnMsgHandler({ protoId, errCode }: wire.M_TEAM_PK_TEAM_PROTO_RETURN): void {
    if (errCode > 0) {
      // A positive code is itself the number of the text to show. The window stays open, so the
      // player can correct his input and try again.
      Message.say(errCode);
      return;
    }
    // A success without an entry passes silently. After `C_TEAM_PK_JOIN`, for example, the player
    // sees `TEXT_ENTERED` and the team hall closes, while `C_TEAM_PK_TEAM_QUIT` has a text but no
    // window.
    const success = SUCCESSES.get(protoId);
    if (!success) return;
    const [textId, name] = success;
    Message.say(textId);
    if (name) PopPanelManager.closePanel(name);
  }

  private playReplay({ status, fightList, result, attacker, defencer }: wire.M_TEAM_PK_PLAYBACK): void {
    // An unsuitable status or an empty list of fights ends here, before anything is stored, so the
    // former result stays in the manager.
    if (status.value !== 1 || !fightList.length) return;
    // Stored before the fight starts, so that the result view has both sides. `isReplay` tells
    // this result from that of a real challenge.
    teamPK().fightTeamPKResultVo = { attacker: sideOf(attacker), defender: sideOf(defencer), isReplay: true };
    const fights = FightManager.getInstance();
    // The whole series has to be set first, since the next line takes its first fight from
    // `fightVoArray`.
    fights.setSeries(fights.parseReplays(FightType.FIGHT_TEAM_PK, fightList, result.value));
    FightController.getInstance().createFightMap(fights.fightVoArray[0]);
  }
}

/**
 * Looks the controller up at each call, so importing this function doesn't create it.
 */
export const teamPKServer = (): TeamPKController => TeamPKController.getInstance();
