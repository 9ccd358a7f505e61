/*
 * Connects the server messages, the event bus and the windows of this mode. UI events become
 * requests; answers are stored in TotalWarManager or turned into records and sent on as events;
 * fights go to FightManager before FightController opens the map. A challenge and the replay of a
 * logged fight are answered by the same message, so the manager's awaitsChallenge flag tells them
 * apart. What is noted when a fight starts is read again by returnFromFight, which reopens the
 * windows and announces a new grade.
 */
import { Controller } from '#core/bus/Controller';
import { type BusData, EventName } from '#core/bus/EventName';
import { EmbattleId } from '#core/const/EmbattleId';
import { SystemIconID } from '#core/const/SystemIconID';
import { attempt, attemptFreely } from '#core/wire/Attempt';
import { Questions } from '#core/wire/Questions';
import { FightController } from '#fight/control/FightController';
import { FightResult, FightType } from '#fight/data/enums';
import { FightManager } from '#fight/data/FightManager';
import { mayUse } from '#guide/functionOpen/mayUse';
import type { TeamToSave } from '#hero/own/events';
import { PopPanel } from '#ui/window/PopPanel';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { checkMainCityBuildBubble } from '../entrance/pvpModes';
import { putTeams, sendTeams } from '../shared/teams/ownTeams';
import * as wire from './data/messages';
import {
  type BattleKey,
  FightTotalWarResultVo,
  summaryOf,
  TotalWarBattleDetailVo,
  TotalWarLogVo,
  TotalWarPlayerVo,
  TotalWarVo,
} from './data/records';
import { TotalWarStage } from './data/rules';
import { TotalWarManager } from './data/TotalWarManager';

const TO_BE_PLAYED = 1;

/**
 * Bound because a detached method would lose its `this`. The callers allow for an empty result, so
 * a panel that can't be had is skipped.
 */
const panel = PopPanelManager.creatPanel.bind(PopPanelManager);

export class TotalWarController extends Controller {
  private readonly manager = TotalWarManager.getInstance();
  /**
   * Keeps the grade of each request. The handler of the answer reads only a list from the message,
   * so it has to take the grade from here.
   */
  private readonly rankings = new Questions<number>();
  private readonly topLists = new Questions<BusData['SEND_TOTAL_WAR_TOP_LIST']>();

  override listNotification(): void {
    this.hearRequests();
    this.hearWindows();
  }

  override registerMsgHandler(): void {
    const { socket, manager } = this;
    socket.addMsgListener(wire.M_TOTAL_WAR_DATA, (message) => {
      // The first message creates the record, and later ones fill the one already held. Until it
      // exists, updateTotalWarData ignores any new opponent.
      manager.totalWarVo = (manager.totalWarVo ?? new TotalWarVo()).setData(message);
      this.dispatcherEvent(EventName.TOTAL_WAR_DATA_UPDATE);
      checkMainCityBuildBubble();
    });
    // These methods are handed over unbound, so the manager goes along as their `this`.
    socket.addMsgListener(wire.M_TOTAL_WAR_REFRESH, manager.updateTotalWarData, manager);
    socket.addMsgListener(wire.M_TOTAL_WAR_TASK_LIST, manager.setTaskList, manager);
    socket.addMsgListener(wire.M_TOTAL_WAR_TASK_UPDATE, manager.updateTask, manager);
    socket.addMsgListener(wire.M_TOTAL_WAR_BATTLE_ZONE_INFO, manager.updateBattleZoneInfo, manager);
    socket.addMsgListener(wire.M_TOTAL_WAR_LOG, ({ list }) => {
      manager.battleLogs = list.map((log) => new TotalWarLogVo(log));
      this.dispatcherEvent(EventName.TOTAL_WAR_FIGHT_LOG_UPDATE);
    });
    socket.addMsgListener(wire.M_TOTAL_WAR_RANK, ({ list }) =>
      this.dispatcherEvent(EventName.TOTAL_WAR_RANK_UPDATE, {
        grade: this.rankings.answered ?? 0,
        list: list.map(({ rank, playerInfo, score }) => ({
          rank: rank.value,
          playerInfo: summaryOf(playerInfo),
          score,
        })),
      }),
    );
    socket.addMsgListener(wire.M_TOTAL_WAR_TOP_LIST, ({ list }) => {
      const { answered } = this.topLists;
      // The event needs the fields of the question beside the list, so a list that belongs to no
      // question is dropped.
      if (!answered) return;
      this.dispatcherEvent(EventName.TOTAL_WAR_TOP_LIST_UPDATE, {
        ...answered,
        list: list.map((one) => new TotalWarPlayerVo(one)),
      });
    });
    socket.addMsgListener(wire.M_TOTAL_WAR_PLAYER_INFO, ({ player }) =>
      this.dispatcherEvent(EventName.TOTAL_WAR_PLAYER_INFO_UPDATE, new TotalWarPlayerVo(player)),
    );
    socket.addMsgListener(wire.M_TOTAL_WAR_BATTLE_DETAIL, (message) =>
      this.dispatcherEvent(EventName.TOTAL_WAR_BATTLE_DETAIL_UPDATE, new TotalWarBattleDetailVo(message)),
    );
    socket.addMsgListener(wire.M_TOTAL_WAR_TOP_UPDATE, ({ battleIdList }) =>
      this.dispatcherEvent(EventName.TOTAL_WAR_TOP_UPDATE, battleIdList),
    );
    // Stores the sides and awards without sending an event, since the result view reads them from
    // the manager when it is shown.
    socket.addMsgListener(wire.M_TOTAL_WAR_REPORT, ({ attacker, defender, awardList }) => {
      manager.fightTotalWarResultVo.setSides(attacker, defender);
      manager.fightTotalWarResultVo.itemList = awardList;
    });
    socket.addMsgListener(wire.M_TOTAL_WAR_PLAYBACK, this.playSeries, this);
    socket.addMsgListener(wire.M_TOTAL_WAR_TOP_PLAYBACK, this.playKnockoutRound, this);
  }

  override gameStartCallBack(): void {
    this.socket.request(wire.C_TOTAL_WAR_DATA);
  }

  override clear(): void {
    // A grade still waiting here would otherwise be announced by a later returnFromFight.
    this.manager.gradeNews = null;
  }

  /**
   * Opens the windows that were closed for the battle. After a victory, a new grade is announced only after the draw of
   * a card.
   */
  returnFromFight(): void {
    // Both values are read before the events go out, and topMatchFight is reset only after it has
    // decided whether the match opens again. That event carries no data, so its handler falls back
    // to shownBattle.
    const { topMatchFight, gradeNews } = this.manager;
    this.dispatcherEvent(EventName.OPEN_TOTAL_WAR_PANEL);
    if (topMatchFight) this.dispatcherEvent(EventName.OPEN_TOTAL_WAR_BATTLE_DETAIL_PANEL);
    this.manager.topMatchFight = false;
    if (!gradeNews) return;
    // A rise from 1180 to 1210 that brings a new grade opens the draw first, and the news waits
    // for its closing. A fall from 1210 to 1180 has no draw and is announced at once, as is a rise
    // for which no draw panel is had.
    const draw = gradeNews.score > gradeNews.oldScore ? panel('fight.FightDrawLotteryPanel') : null;
    if (draw) draw.once(PopPanel.CLOSE, () => this.announceGrade());
    else this.announceGrade();
  }

  private hearRequests(): void {
    const { socket, manager } = this;
    this.addEventListener(EventName.SEND_TOTAL_WAR_DATA, () => socket.request(wire.C_TOTAL_WAR_DATA));
    this.addEventListener(EventName.SEND_TOTAL_WAR_LOG, () => socket.request(wire.C_TOTAL_WAR_LOG));
    this.addEventListener(EventName.SEND_TOTAL_WAR_LOG_TIME, () => socket.request(wire.C_TOTAL_WAR_LOG_TIME));
    this.addEventListener(EventName.SEND_TOTAL_WAR_REFRESH, () =>
      attempt(wire.C_TOTAL_WAR_REFRESH).until(wire.M_TOTAL_WAR_REFRESH),
    );
    this.addEventListener(EventName.SEND_TOTAL_WAR_RANK, ({ data: grade }) =>
      this.rankings.add(grade, attemptFreely(wire.C_TOTAL_WAR_RANK, { grade }).until(wire.M_TOTAL_WAR_RANK)),
    );
    this.addEventListener(EventName.SEND_TOTAL_WAR_TOP_LIST, ({ data }) =>
      this.topLists.add(data, attemptFreely(wire.C_TOTAL_WAR_TOP_LIST, data).until(wire.M_TOTAL_WAR_TOP_LIST)),
    );
    this.addEventListener(EventName.SEND_TOTAL_WAR_PLAYER_INFO, ({ data: playerId }) =>
      socket.request(wire.C_TOTAL_WAR_PLAYER_INFO, { playerId }),
    );
    this.addEventListener(EventName.SEND_TOTAL_WAR_LIKE, ({ data: playerId }) =>
      socket.request(wire.C_TOTAL_WAR_LIKE, { playerId }),
    );
    this.addEventListener(EventName.SEND_TOTAL_WAR_TASK_GET, ({ data: id }) =>
      socket.request(wire.C_TOTAL_WAR_TASK_GET, { id }),
    );
    // The empty battleIdList is only a default: a list in `data` is spread later and replaces it.
    this.addEventListener(EventName.SEND_TOTAL_WAR_BATTLE_ZONE_INFO, ({ data }) =>
      socket.request(wire.C_TOTAL_WAR_BATTLE_ZONE_INFO, { battleIdList: [], ...data }),
    );
    this.addEventListener(EventName.SEND_TOTAL_WAR_BATTLE_DETAIL, ({ data }) =>
      socket.request(wire.C_TOTAL_WAR_BATTLE_DETAIL, data),
    );
    this.addEventListener(EventName.SEND_TOTAL_WAR_TOP_PLAYBACK, ({ data }) => {
      attempt(wire.C_TOTAL_WAR_TOP_PLAYBACK, data).until(wire.M_TOTAL_WAR_TOP_PLAYBACK);
    });
    this.addEventListener(EventName.SEND_TOTAL_WAR_PLAYBACK, ({ data: logId }) => {
      // The flag is cleared only if the request was sent. Otherwise a challenge still under way
      // would lose its mark and be played as a replay.
      if (attempt(wire.C_TOTAL_WAR_PLAYBACK, { logId }).until(wire.M_TOTAL_WAR_PLAYBACK).isSent)
        manager.awaitsChallenge = false;
    });
    this.addEventListener(EventName.SEND_TOTAL_WAR_BATTLE, this.challenge, this);
  }

  private hearWindows(): void {
    const { manager } = this;
    this.addEventListener(EventName.OPEN_TOTAL_WAR_PANEL, () => {
      // The check sits here so that it covers every sender of the event, including
      // returnFromFight.
      if (mayUse(SystemIconID.TOTAL_WAR)) panel('TotalWarPanel')?.open();
    });
    this.addEventListener(EventName.OPEN_TOTAL_WAR_AWARD_PANEL, () => panel('TotalWarAwardPanel')?.showPanel(0));
    this.addEventListener(EventName.CLOSE_TOTAL_WAR_AWARD_PANEL, () => panel('TotalWarAwardPanel')?.close());
    this.addEventListener(EventName.OPEN_TOTAL_WAR_MATCHING_PANEL, () => panel('TotalWarMatchingPlayerPanel')?.open());
    this.addEventListener(EventName.OPEN_TOTAL_WAR_CHALLENGE, () => panel('TotalWarChallengePanel')?.open());
    this.addEventListener(EventName.OPEN_TOTAL_WAR_LOG_PANEL, () => panel('TotalWarLogPanel')?.open());
    this.addEventListener(EventName.OPEN_TOTAL_WAR_GRADE_PANEL, () => panel('TotalWarGradePanel')?.open());
    this.addEventListener(EventName.OPEN_TOTAL_WAR_GRADE_CHANGE_PANEL, ({ data }) =>
      panel('TotalWarGradeChangePanel')?.showPanel(data.oldScore, data.score),
    );
    this.addEventListener(EventName.OPEN_TOTAL_WAR_TOP_FIGHT_RECORD_PANEL, ({ data }) =>
      panel('TotalWarTopFightRecordPanel')?.showPanel(data.season, data.zoneId),
    );
    this.addEventListener(EventName.OPEN_TOTAL_WAR_BATTLE_DETAIL_PANEL, ({ data }) =>
      this.showBattle(data ?? manager.shownBattle),
    );
    // Takes two kinds of request: one that brings the player's data along and is shown directly,
    // and one that names only an id, for which the details are asked from the server.
    this.addEventListener(EventName.OPEN_TOTAL_WAR_PLAYER_INFO_PANEL, ({ data: wanted }) => {
      const card = panel('TotalWarPlayerInfoPanel');
      if ('data' in wanted) card?.showGloryPlayerInfo(wanted.data);
      else {
        card?.showPanel(wanted.playerId);
        this.dispatcherEvent(EventName.SEND_TOTAL_WAR_PLAYER_INFO, wanted.playerId);
      }
    });
    this.addEventListener(EventName.OPEN_TOTAL_WAR_DEPLOY_TEAM_PANEL, () => {
      // Without totalWarVo the score and the day both count as 0, so teams that the player has
      // unlocked would pass for locked and be emptied. From the knockout on, no team is locked by
      // grade.
      if (manager.totalWarVo && manager.stage < TotalWarStage.KNOCKOUT) this.clearLockedTeams();
      panel('TotalWarDeployTeamPanel')?.open();
    });
    this.addEventListener(EventName.OPEN_TOTAL_WAR_BATTLE_LIST_PANEL, ({ data }) =>
      panel('TotalWarBattleListPanel')?.showPanelByEmbattleIdList(manager.teamIds, data?.index),
    );
  }

  /** Removes the heroes from locked teams, since they couldn't be used in the others. */
  private clearLockedTeams(): void {
    const { teamIds, rules } = this.manager;
    // Counts up to the knockout's maximum, not that of the present stage, so teams that only the
    // knockout uses are emptied too. With a maximum of 5 and 2 usable teams, `slice(2)` leaves the
    // ids TOTAL_WAR_1 + 2 to TOTAL_WAR_1 + 4.
    const all = Array.from({ length: rules.maxTopMatchStageTeamCount }, (_, at) => EmbattleId.TOTAL_WAR_1 + at);
    const locked = all.slice(teamIds.length);
    // sendTeams is given only ids, so the emptied teams have to be put in place before it.
    putTeams(locked.map((id): TeamToSave => [id, [], 0]));
    sendTeams(locked);
  }

  private showBattle(battle: BattleKey | null): void {
    if (!battle) return;
    // Copies just the three fields that name a match, so nothing else from the event's data is
    // remembered or sent. The remembered key lets the match open again after its replay.
    const key = { season: battle.season, zoneId: battle.zoneId, battleId: battle.battleId };
    this.manager.shownBattle = key;
    panel('TotalWarBattleDetailPanel')?.showPanel(key.season, key.zoneId, key.battleId);
    this.dispatcherEvent(EventName.SEND_TOTAL_WAR_BATTLE_DETAIL, key);
  }

  private challenge(): void {
    const request = attempt(wire.C_TOTAL_WAR_BATTLE).until(wire.M_TOTAL_WAR_PLAYBACK);
    // A request that wasn't sent must leave the state alone, or the next replay would count as a
    // challenge. The new result record keeps the awards of an earlier fight from showing up in
    // this one.
    if (!request.isSent) return;
    this.manager.awaitsChallenge = true;
    this.manager.fightTotalWarResultVo = new FightTotalWarResultVo();
    FightController.getInstance().awaitFight(request);
  }

  private playSeries({ status, fightList, result, attacker, defencer }: wire.M_TOTAL_WAR_PLAYBACK): void {
    const { manager } = this;
    const fighting = FightManager.getInstance();
    const isLive = manager.awaitsChallenge;
    // Cleared before the early return, so that an answer without a playable fight also uses up the
    // mark and a later replay isn't taken for a challenge.
    manager.awaitsChallenge = false;
    if (status.value !== TO_BE_PLAYED || !fightList.length) return;
    const { oldScore, score } = attacker;
    manager.topMatchFight = false;
    // gradeRise is 0 only if neither grade nor sub-grade has changed, so a fall is kept as news as
    // well as a rise. A replay sets null, because its scores belong to a fight of the past.
    manager.gradeNews = isLive && manager.gradeRise(oldScore, score) ? { oldScore, score } : null;
    manager.fightTotalWarResultVo.setSides(attacker, defencer);
    const fights = fighting.parseReplays(FightType.FIGHT_TOTAL_WAR, fightList, result.value);
    for (const fight of fights) fight.isFightReplay = !isLive;
    // The whole series is handed over before the map is created for its first fight.
    fighting.setSeries(fights);
    FightController.getInstance().createFightMap(fights[0]);
  }

  private playKnockoutRound({ fightList, result, attacker, defencer }: wire.M_TOTAL_WAR_TOP_PLAYBACK): void {
    if (!fightList.length) return;
    const fighting = FightManager.getInstance();
    // Makes returnFromFight open the match again. playSeries sets it to false for the other kind
    // of fight.
    this.manager.topMatchFight = true;
    this.manager.fightTotalWarTopPlaybackResultVo = {
      attacker: attacker.map(summaryOf)[0],
      defender: defencer.map(summaryOf)[0],
      result: result.value,
    };
    // Every fight gets the result of the whole round, not its own.
    const marks = { isTotalWarTopReplay: true, isWin: result.value === FightResult.WON };
    const fights = fighting.parseReplays(FightType.FIGHT_TOTAL_WAR, fightList, result.value);
    fighting.setReplays(fights.map((fight) => Object.assign(fight, marks)));
    // Takes the first fight out of the queue that setReplays has just filled. If there is none, no
    // map is created.
    const first = fighting.dequeueReplayFightVo();
    if (first) FightController.getInstance().createFightMap(first);
  }

  private announceGrade(): void {
    const { gradeNews } = this.manager;
    // Cleared before the event goes out, so the same news can't be announced twice.
    this.manager.gradeNews = null;
    if (gradeNews) this.dispatcherEvent(EventName.OPEN_TOTAL_WAR_GRADE_CHANGE_PANEL, gradeNews);
  }
}
