/*
 * Turns the mode's events into windows and server requests, and passes the answers to the manager
 * or on to the fight. A challenge goes through the checks in `challenge` to `sendChallenge`, and
 * `playSeries` later asks its attempt whether the series is that challenge or a replay. A revenge
 * first fetches the other player's data, and `onPlayerInfo` then opens the battle window. The
 * attempt, the waiting revenge and the time of the last challenge are shared by these steps, and
 * `clear` drops them.
 */
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { SystemIconID } from '#core/const/SystemIconID';
import { GameManager } from '#core/state/GameManager';
import { type Attempt, attempt, attemptFreely } from '#core/wire/Attempt';
import { FightController } from '#fight/control/FightController';
import { FightType } from '#fight/data/enums';
import { FightManager } from '#fight/data/FightManager';
import { M_FIGHT_DATA_LIST } from '#fight/data/messages';
import { mayUse } from '#guide/functionOpen/mayUse';
import { HeroManager } from '#hero/own/HeroManager';
import { RoleManager } from '#player/role/RoleManager';
import { ChartManager } from '#social/chart/ChartManager';
import { ChartRankTabIndex } from '#social/chart/messages';
import { Message } from '#ui/message/Message';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { mayChallenge } from '../shared/challengePrice';
import { HegemonyManager } from './HegemonyManager';
import * as wire from './messages';
import { type HegemonyPlayerVo, hegemonyPlayerOf, hegemonyResultOf } from './records';
import { ATTACK_TEAMS, DEFENCE_TEAMS } from './teams';

const TEXT_OWN_SELF = 58087;
const TEXT_NO_REPLAY = 7627004;
/** Seconds between two challenges. */
const CHALLENGE_PAUSE = 2;
const PLAIN_WINDOWS = [
  ['OPEN_HEGEMONY_RANK_REWARD_PANEL', 'hegemony.HegemonyRankRewardPanel'],
  ['OPEN_HEGEMONY_CHALLENGE_PANEL', 'hegemony.HegemonyChallengePanel'],
  ['OPEN_HEGEMONY_DEFENCE_TEAM_PANEL', 'hegemony.HegemonyDefenceTeamPanel'],
  ['OPEN_HEGEMONY_LOG_PANEL', 'hegemony.HegemonyLogPanel'],
] as const;

const now = () => GameManager.getInstance().clientTime;

export class HegemonyController extends Controller {
  private readonly manager = HegemonyManager.getInstance();
  private gChallengeTime = 0;
  /**
   * The running challenge. If a series of fights arrives while this waits, the series is shown as the challenge and not
   * as a replay.
   */
  private request: Attempt<unknown> | null = null;
  /** A revenge that waits for the other player's data: his id, and that of his attack. */
  private revenge: { readonly playerId: string; readonly logId?: number } | null = null;

  override listNotification(): void {
    const { socket, manager } = this;
    this.addEventListener(EventName.OPEN_HEGEMONY_PANEL, () => {
      if (mayUse(SystemIconID.HEGEMONY)) PopPanelManager.creatPanel('hegemony.HegemonyPanel')?.open();
    });
    for (const [event, name] of PLAIN_WINDOWS)
      this.addEventListener(event, () => PopPanelManager.creatPanel(name)?.open());
    this.addEventListener(EventName.OPEN_HEGEMONY_PLAYER_INFO_PANEL, ({ data: playerId }) => {
      // The window takes the id and opens before the request is sent, so it already waits for this
      // player when the answer is passed on.
      PopPanelManager.creatPanel('hegemony.HegemonyPlayerInfoPanel')?.showPanel(playerId);
      this.dispatcherEvent(EventName.SEND_HEGEMONY_PLAYER_INFO_CMD, { playerId });
    });
    this.addEventListener(EventName.OPEN_HEGEMONY_BATTLE_PANEL, ({ data }) => {
      // If the event carries no data, `battle` is undefined and the window gets the defence teams.
      const { battle, playerInfo, logId, index } = data ?? {};
      const panel = PopPanelManager.creatPanel('hegemony.HegemonyBattleListPanel');
      panel?.showPanelByEmbattleIdList(battle ? ATTACK_TEAMS : DEFENCE_TEAMS, playerInfo, logId, index);
    });
    // `M_HEGEMONY_DATA` also answers a refresh. The attempt claims the answer for this request, so that a refresh that
    // is still waiting doesn't take it.
    this.addEventListener(EventName.SEND_HEGEMONY_VO_CMD, () =>
      attemptFreely(wire.C_HEGEMONY_DATA).until(wire.M_HEGEMONY_DATA),
    );
    this.addEventListener(EventName.SEND_HEGEMONY_LOG_CMD, () => socket.request(wire.C_HEGEMONY_LOG));
    this.addEventListener(EventName.SEND_HEGEMONY_REFRESH_CMD, () =>
      attempt(wire.C_HEGEMONY_REFRESH).until(wire.M_HEGEMONY_DATA),
    );
    this.addEventListener(EventName.SEND_HEGEMONY_RANK_VO_CMD, () =>
      this.dispatcherEvent(ChartManager.GET_DATA, ChartRankTabIndex.HEGEMONY),
    );
    this.addEventListener(EventName.SEND_HEGEMONY_BATTLE_CMD, ({ data }) =>
      this.challenge(data.playerInfo, data.logId),
    );
    this.addEventListener(EventName.SEND_HEGEMONY_PLAYER_INFO_CMD, ({ data }) => {
      // A plain look at a player also comes through here and clears a waiting revenge, so only the
      // latest request can lead to a battle window.
      this.revenge = data.isBattle ? data : null;
      socket.request(wire.C_HEGEMONY_PLAYER_INFO, { playerId: data.playerId });
    });
    this.addEventListener(EventName.SEND_HEGEMONY_LOG_TIME_CMD, () => {
      // The time is noted before the server hears of it, so the check for new attacks counts the
      // log as read without waiting for an answer. It is rounded because the client's time can
      // have a fraction.
      manager.logTime = Math.round(now());
      socket.request(wire.C_HEGEMONY_LOG_TIME);
    });
    this.addEventListener(EventName.REQUEST_HEGEMONY_FIGHT_REPLAY, ({ data: logId }) =>
      attempt(wire.C_HEGEMONY_REPLAY, { logId }).until(wire.M_HEGEMONY_REPLAY),
    );
  }

  override registerMsgHandler(): void {
    const { socket, manager } = this;
    socket.addMsgListener(wire.M_HEGEMONY_DATA, manager.updateHegemonyVo, manager);
    socket.addMsgListener(wire.M_HEGEMONY_LOG, manager.updateHegemonyLog, manager);
    socket.addMsgListener(wire.M_HEGEMONY_PLAYER_INFO, this.onPlayerInfo, this);
    socket.addMsgListener(wire.M_HEGEMONY_REPLAY, this.playSeries, this);
    // This only stores the result, which the result view reads when it is shown.
    socket.addMsgListener(wire.M_HEGEMONY_REPORT, ({ attacker, defender, itemList }) => {
      manager.fightHegemonyResultVo = hegemonyResultOf(attacker, defender, itemList);
    });
  }

  /**
   * The log is fetched at the start as well, so new attacks can be marked before the log window
   * has ever been opened.
   */
  override gameStartCallBack(): void {
    this.socket.request(wire.C_HEGEMONY_DATA);
    this.socket.request(wire.C_HEGEMONY_LOG);
  }

  override clear(): void {
    this.gChallengeTime = 0;
    this.request = null;
    this.revenge = null;
  }

  private challenge(playerInfo: HegemonyPlayerVo, logId = 0): void {
    if (!mayChallenge(this.manager.leftCount, this.manager.costArenaCoin)) return;
    // This is the position of the first attack team that can't fight, or -1 if all can. If only
    // the second team is unfit, it is 1.
    const index = ATTACK_TEAMS.findIndex((id) => !HeroManager.getInstance().checkCanFight(id));
    // Players are compared by id, since a player of another server may have the same name.
    if (playerInfo.playerId === RoleManager.selfPlayerVo.userId) {
      Message.say(TEXT_OWN_SELF);
    } else if (index >= 0) {
      // Nothing is sent while a team is unfit. The battle window gets its position instead, along
      // with the opponent and the log entry, so the challenge can go on from there.
      this.dispatcherEvent(EventName.OPEN_HEGEMONY_BATTLE_PANEL, { playerInfo, battle: true, logId, index });
    } else if (now() - this.gChallengeTime > CHALLENGE_PAUSE) {
      // The comparison is strict: after a challenge at 100, one at 102 is ignored without a
      // message and one at 102.5 goes out.
      this.sendChallenge(playerInfo.playerId, logId);
    }
  }

  private sendChallenge(playerId: string, logId: number): void {
    // Two messages can end the wait: plain fight data or a series. A `logId` of 0 means that the
    // challenge isn't a revenge.
    const request = attempt(wire.C_HEGEMONY_BATTLE, { logId, playerId })
      .until(M_FIGHT_DATA_LIST)
      .until(wire.M_HEGEMONY_REPLAY);
    // If nothing was sent, the earlier attempt, the pause and the stored result must stay as they
    // are.
    if (!request.isSent) return;
    this.request = request;
    this.gChallengeTime = now();
    // The old result is dropped here, so awards found later by `playSeries` can't be those of an
    // earlier challenge.
    this.manager.fightHegemonyResultVo = null;
    FightController.getInstance().awaitFight(request);
  }

  private onPlayerInfo({ playerInfoList: [record] }: wire.M_HEGEMONY_PLAYER_INFO): void {
    // An empty list gives no record, and a waiting revenge then stays in place.
    if (!record) return;
    const playerInfo = hegemonyPlayerOf(record);
    const { revenge } = this;
    if (revenge?.playerId === playerInfo.playerId) {
      // The revenge is cleared before the window is checked, so one that comes too late is dropped
      // and can't open a window later on.
      this.revenge = null;
      // A battle may have begun since he asked, or he may be about to challenge somebody else.
      if (!PopPanelManager.getPanel('hegemony.HegemonyLogPanel')?.isOnTop) return;
      this.dispatcherEvent(EventName.OPEN_HEGEMONY_BATTLE_PANEL, { playerInfo, battle: true, logId: revenge.logId });
    } else this.dispatcherEvent(EventName.HEGEMONY_PLAYER_INFO_RETURN, playerInfo);
  }

  private playSeries({ status, fightList, result, attackPlayer, defencePlayer }: wire.M_HEGEMONY_REPLAY): void {
    // An empty list has to stop here, because the first fight is needed below to start the map.
    if (status.value !== 1 || !fightList.length) {
      Message.say(TEXT_NO_REPLAY);
      return;
    }
    const { manager } = this;
    // This is read once, so the awards and the replay mark below rest on the same answer.
    const isChallenging = !!this.request?.isWaiting;
    const fighting = FightManager.getInstance();
    // The report with the awards may have come before this message, so the awards are kept.
    const awards = isChallenging ? manager.fightHegemonyResultVo?.itemList : [];
    // A replay gets an empty award list, so the awards of an earlier challenge don't appear with
    // it.
    manager.fightHegemonyResultVo = hegemonyResultOf(attackPlayer, defencePlayer, awards);
    const fights = fighting.parseReplays(FightType.FIGHT_HEGEMONY, fightList, result.value);
    // Each fight is marked before the series is stored and its first fight starts, so the mark is
    // in place when they are used.
    for (const fight of fights) fight.isFightReplay = !isChallenging;
    fighting.setSeries(fights);
    FightController.getInstance().createFightMap(fights[0]);
  }
}
