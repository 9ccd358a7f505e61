/*
 * Turns the events of the arena's views into requests or opened panels, and brings the server's
 * answers into ArenaManager. A view sends an event on the bus, a listener from listNotification
 * opens a panel or sends a message, and a handler from registerMsgHandler stores the answer, after
 * which an update event lets the open pages redraw. Results of battles and replays are left in the
 * manager, where the view of the result picks them up later. The one state kept here is
 * gChallengeTime, which spaces challenges out and is reset by clear.
 */
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { EmbattleId } from '#core/const/EmbattleId';
import { SystemIconID } from '#core/const/SystemIconID';
import { GameManager } from '#core/state/GameManager';
import { attempt, attemptFreely } from '#core/wire/Attempt';
import { FightController } from '#fight/control/FightController';
import { FightType } from '#fight/data/enums';
import { FightManager } from '#fight/data/FightManager';
import { M_CITY_ATTACK } from '#fight/data/messages';
import { mayUse } from '#guide/functionOpen/mayUse';
import { HeroManager } from '#hero/own/HeroManager';
import { RoleManager } from '#player/role/RoleManager';
import { Message } from '#ui/message/Message';
import { GetRewardTipsPanel } from '#ui/reward/GetRewardTipsPanel';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { checkMainCityBuildBubble } from '../entrance/pvpModes';
import { mayChallenge } from '../shared/challengePrice';
import { ArenaManager } from './ArenaManager';
import * as wire from './messages';
import { AreaPanelTabType, InfoPurpose, type Opponent, playerOf, resultOf } from './records';
import { ReachRewardManager } from './rewards';

const TEXT_OWN_SELF = 58087;
/** Seconds between two challenges. */
const CHALLENGE_PAUSE = 2;

const now = () => GameManager.getInstance().clientTime;

export class ArenaController extends Controller {
  private readonly manager = ArenaManager.getInstance();
  private gChallengeTime = 0;

  override listNotification(): void {
    const { socket, manager } = this;
    this.addEventListener(EventName.OPEN_ARENA_PANEL, ({ data }) => {
      // Without an index in the event the window opens at tab 0, the page with the opponents.
      if (mayUse(SystemIconID.ARENA)) PopPanelManager.creatPanel('arena.ArenaPanel')?.showPanel(data ?? 0);
    });
    this.addEventListener(EventName.OPEN_ARENA_BATTLE_PANEL, ({ data }) => {
      const panel = PopPanelManager.creatPanel('arena.ArenaBattleListPanel');
      // With battle set, the panel arranges the attacking team against the given opponent. An
      // event without data, as the arena page's own team button sends it, leads to the defence
      // team.
      if (data?.battle) panel?.showPanel(EmbattleId.WAR_ARENA, data);
      else panel?.showPanel(EmbattleId.ARENA_DEFENCE);
    });
    this.addEventListener(EventName.OPEN_ARENA_PLAYER_DETAIL_PANEL, ({ data }) =>
      PopPanelManager.creatPanel('arena.ArenaPlayerDetailPanel')?.showPanel(data),
    );
    // Until the answer comes, rankList in the manager is null or still holds the list of an
    // earlier request. ARENA_RANK_VO_UPDATE then announces the new one.
    this.addEventListener(EventName.OPEN_ARENA_RANK_PANEL, () => {
      PopPanelManager.creatPanel('arena.ArenaRankPanel')?.open();
      socket.request(wire.C_ARENA_RANK);
    });
    // Further challenges are paid with coins, so this event opens the purchase of coins.
    this.addEventListener(EventName.OPEN_ARENA_CHALLENGE_COUNT_BUY_PANEL, () =>
      this.dispatcherEvent(EventName.OPEN_ARENA_COIN_BUY_VIEW),
    );
    // `M_ARENA_DATA` also answers a refresh. The attempt claims the answer for this request, so that a refresh that is
    // still waiting doesn't take it.
    this.addEventListener(EventName.SEND_ARENA_VO_CMD, () => attemptFreely(wire.C_ARENA_DATA).until(wire.M_ARENA_DATA));
    this.addEventListener(EventName.SEND_ARENA_LOG_CMD, () => socket.request(wire.C_ARENA_LOG));
    this.addEventListener(EventName.SEND_ARENA_REFRESH_CMD, () =>
      attempt(wire.C_ARENA_REFRESH).until(wire.M_ARENA_DATA),
    );
    this.addEventListener(EventName.SEND_REACHREWARD_REQ, () => socket.request(wire.C_ARENA_AWARD));
    this.addEventListener(EventName.SEND_REACHREWARD_REC, ({ data: id }) =>
      attempt(wire.C_ARENA_AWARD_GAINS, { id }).until(wire.M_ARENA_AWARD),
    );
    this.addEventListener(EventName.SEND_ARENA_BATTLE_CMD, ({ data }) => this.challenge(data));
    this.addEventListener(EventName.SEND_ARENA_PLAYER_INFO_CMD, ({ data }) =>
      this.askForPlayer(data.type, data.playerId, data.logId),
    );
    this.addEventListener(EventName.SEND_ARENA_LOG_TIME_CMD, () => {
      // The local mark moves at once, so checkHasNewLog needn't wait for the server. The request
      // itself carries no time.
      manager.logTime = Math.round(now());
      socket.request(wire.C_ARENA_LOG_TIME);
    });
    this.addEventListener(EventName.REQUEST_ARENA_FIGHT_REPLAY, ({ data: logId }) =>
      attempt(wire.C_ARENA_REPLAY, { logId }).until(wire.M_ARENA_REPLAY),
    );
  }

  override registerMsgHandler(): void {
    const { socket, manager } = this;
    socket.addMsgListener(wire.M_ARENA_DATA, manager.updateArenaVo, manager);
    socket.addMsgListener(wire.M_ARENA_LOG, manager.updateArenaLog, manager);
    socket.addMsgListener(wire.M_ARENA_RANK, (message) => {
      manager.updateArenaRank(message);
      this.dispatcherEvent(EventName.ARENA_RANK_VO_UPDATE);
    });
    // Answers the question for the rewards as well as a claim. updateData must come first, because
    // the dots and the listeners depend on the state it stores. If nothing was claimed, or the
    // claim brought no props, no reward window appears.
    socket.addMsgListener(wire.M_ARENA_AWARD, (message) => {
      const claimed = ReachRewardManager.getInstance().updateData(message);
      checkMainCityBuildBubble();
      this.dispatcherEvent(EventName.ARENA_REACH_REWARD_UPDATE);
      if (claimed?.props.length) GetRewardTipsPanel.show(claimed.props);
    });
    // The view of the result reads fightArenaResultVo after the battle. Setting returnPage here
    // also replaces the FIGHT_LOG that an earlier replay may have left.
    socket.addMsgListener(wire.M_ARENA_REPORT, ({ attacker, defender, itemList }) => {
      manager.fightArenaResultVo = resultOf(attacker, defender, itemList);
      manager.returnPage = AreaPanelTabType.ARENA;
    });
    socket.addMsgListener(wire.M_ARENA_REPLAY, this.playReplay, this);
  }

  /**
   * These two answers give checkBubble its number of challenges and the log tab its mark before
   * the arena's window has ever been opened.
   */
  override gameStartCallBack(): void {
    this.socket.request(wire.C_ARENA_DATA);
    this.socket.request(wire.C_ARENA_LOG);
  }

  override clear(): void {
    // With 0 the pause counts as long over, so the next challenge isn't held back by an earlier
    // one.
    this.gChallengeTime = 0;
  }

  /**
   * The first check that fails ends the tap: the price, then the player's own name, then a team
   * that can't fight, then the pause. A challenge that comes too soon is dropped without a
   * message. If the last one went out at 100, a tap at 102 does nothing, since 2 > 2 is false,
   * while one at 103 is sent.
   */
  private challenge({ playerInfo, logId = 0 }: Opponent): void {
    if (!mayChallenge(this.manager.arenaVo?.leftCount)) return;
    if (playerInfo.playerName === RoleManager.selfPlayerVo.name) {
      Message.say(TEXT_OWN_SELF);
    } else if (!HeroManager.getInstance().checkCanFight(EmbattleId.WAR_ARENA)) {
      // The logId goes along with the opponent, so that a revenge stays tied to its log entry
      // while the player arranges his team.
      this.dispatcherEvent(EventName.OPEN_ARENA_BATTLE_PANEL, { playerInfo, battle: true, logId });
    } else if (now() - this.gChallengeTime > CHALLENGE_PAUSE) {
      const request = attempt(wire.C_ARENA_BATTLE, { logId, playerId: playerInfo.playerId }).until(M_CITY_ATTACK);
      // The pause begins with a challenge that really went out. One that couldn't be sent may be
      // repeated at once.
      if (request.isSent) this.gChallengeTime = now();
      FightController.getInstance().awaitFight(request);
    }
  }

  /**
   * Looking at a player and taking revenge on him both need his present record, so one request
   * serves both and the purpose decides which panel opens. An empty answer opens nothing. The
   * logId is 0 when no log entry is involved.
   */
  private askForPlayer(purpose: number, playerId: string, logId = 0): void {
    attempt(wire.C_ARENA_PLAYER_INFO, { playerId })
      .until(wire.M_ARENA_PLAYER_INFO)
      .done(({ playerInfoList: [record] }) => {
        // The player may have left since he asked, or he may be about to challenge somebody else.
        if (!record || !PopPanelManager.getPanel('arena.ArenaPanel')?.isOnTop) return;
        const opponent = { playerInfo: playerOf(record), battle: purpose === InfoPurpose.CHALLENGE, logId };
        if (opponent.battle) this.dispatcherEvent(EventName.OPEN_ARENA_BATTLE_PANEL, opponent);
        else this.dispatcherEvent(EventName.OPEN_ARENA_PLAYER_DETAIL_PANEL, opponent);
      });
  }

  private playReplay({ status, fightList, result, attackPlayer, defencePlayer }: wire.M_ARENA_REPLAY): void {
    // Leaves before anything is stored, so a replay that failed or has no fights keeps the earlier
    // result and return page.
    if (status.value !== 1 || !fightList.length) return;
    const fights = FightManager.getInstance();
    this.manager.fightArenaResultVo = resultOf(attackPlayer, defencePlayer);
    this.manager.returnPage = AreaPanelTabType.FIGHT_LOG;
    // The parsed fights are handed to FightManager as a queue, and the first one is taken out
    // right away to build the map.
    fights.setReplays(fights.parseReplays(FightType.FIGHT_ARENA, fightList, result.value));
    const fight = fights.dequeueReplayFightVo();
    if (fight) FightController.getInstance().createFightMap(fight);
  }
}
