/*
 * Holds the season's state, which the windows and the map's button read. updateSeasonInfo takes
 * over the server's message, derives the stage times and starts the timer that keeps the stage in
 * line with the client's clock. The other update methods replace the lists that arrive separately.
 * They all store first and then send an event without the data, so listeners come back here to
 * read it. The stage itself is computed by followClock from clientTime and beginTime.
 */
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { ConfigTable } from '#core/config/ConfigTable';
import { param } from '#core/config/param';
import { ChannelType } from '#core/const/ChannelType';
import { GameManager } from '#core/state/GameManager';
import { Manager } from '#core/state/Manager';
import { Timer } from '#core/time/Timer';
import { fillFrom } from '#core/wire/values';
import { amountsOf } from '#items/prop/amounts';
import type { PropBaseMsgVo } from '#items/prop/messages';
import { RankRewardVo } from '../../shared/RankRewardVo';
import type { M_ZHENGBA_SEASON_INFO, ZhengbaSeasonRankMsgVo, ZhengbaSeasonReportMsgVo } from './messages';
import { stageAt, stageTimes, ZhengbaSeasonStage } from './stages';

/**
 * The numbers don't follow the progress of a task, and TAKEN is 0, so compare with the names and
 * not by size or truthiness.
 */
export const TaskStatus = { TAKEN: 0, LOCKED: 1, READY: 2 } as const;

class ZhengbaTaskAwardCfgVo {
  id = 0;
  /** The score at which the award can be claimed. */
  count = 0;
  award: readonly { tid: number; count: number }[] = [];

  /**
   * Worked out anew on each read, so it follows the score and awardIdList without being updated.
   * With count 100, a score of 80 gives LOCKED; a score of 120 gives TAKEN if the id is in the
   * list and READY if not.
   */
  get status(): number {
    const { score, awardIdList } = ZhengbaSeasonManager.getInstance();
    if (score < this.count) return TaskStatus.LOCKED;
    return awardIdList.includes(this.id) ? TaskStatus.TAKEN : TaskStatus.READY;
  }
}

export type ZhengbaRankVo = ZhengbaSeasonRankMsgVo;
export type ZhengbaSeasonReportVo = ZhengbaSeasonReportMsgVo;

export class ZhengbaSeasonManager extends Manager {
  readonly tasks = new ConfigTable(ZhengbaTaskAwardCfgVo, 'id', { award: amountsOf });
  readonly rankAwards = new ConfigTable(RankRewardVo, 'id');
  readonly dailyRankAwards = new ConfigTable(RankRewardVo, 'id');
  /**
   * The starting value matters for followClock, which compares the new stage with this one to
   * detect a change.
   */
  stage: ZhengbaSeasonStage = ZhengbaSeasonStage.NOT_OPEN;
  beginTime = 0;
  stage2BeginTime = 0;
  stage3BeginTime = 0;
  endTime = 0;
  isSignUp = false;
  killNum = 0;
  lostNum = 0;
  camp = 0;
  winCamp = 0;
  score = 0;
  awardIdList: readonly number[] = [];
  /** The items collected in the season's box, sorted by id. */
  storageList: readonly PropBaseMsgVo[] = [];
  seasonAwards: readonly PropBaseMsgVo[] = [];
  hasGotSeasonAwards = false;
  /**
   * While this is 0 the season's box can't be claimed, whatever it contains.
   */
  awardMultiple = 0;
  /** These three lists are null until the server has sent them. */
  memberList: readonly ZhengbaRankVo[] | null = null;
  rankList: readonly ZhengbaRankVo[] | null = null;
  reportList: readonly ZhengbaSeasonReportVo[] | null = null;
  /** Whether the HUD has reminded the player to sign up. */
  zhengbaSignUpTip = false;

  get hasAward(): boolean {
    return this.checkHasStageAward() || this.checkSeasonAward();
  }

  /**
   * Entries with a count of 0 don't count, so a list made up of nothing else is treated as empty.
   */
  get hasStorage(): boolean {
    return this.storageList.some(({ count }) => count > 0);
  }

  /**
   * Whether an award can be claimed. Between two seasons this is false, since the window with the awards can't be
   * opened.
   */
  checkHasStageAward(): boolean {
    return (
      this.stage !== ZhengbaSeasonStage.NOT_OPEN && this.tasks.all().some(({ status }) => status === TaskStatus.READY)
    );
  }

  /**
   * ZhengbaSeasonPanel tests the same four conditions one by one when the box is tapped, to name
   * the one that fails. Change both together.
   */
  checkSeasonAward(): boolean {
    return (
      this.stage === ZhengbaSeasonStage.SHOW && this.awardMultiple > 0 && !this.hasGotSeasonAwards && this.hasStorage
    );
  }

  updateSeasonInfo(info: M_ZHENGBA_SEASON_INFO): void {
    // Has to come before fillFrom, which overwrites beginTime. A different begin means another
    // season, for which the player may be reminded again.
    if (info.beginTime !== this.beginTime) this.zhengbaSignUpTip = false;
    // The assignments below have to follow this call: they cover what the message holds under
    // another name, such as zbScore, or in another form, such as isSignUp.value.
    fillFrom(this, info);
    [this.stage2BeginTime, this.stage3BeginTime, this.endTime] = stageTimes(info.beginTime, param);
    this.isSignUp = info.isSignUp.value === 1;
    this.score = info.zbScore;
    this.awardIdList = info.awardIdList;
    // Sorts a copy, so the message's own array keeps its order.
    this.storageList = [...info.storageList].sort((a, b) => a.tid - b.tid);
    this.seasonAwards = info.seasonAwards;
    this.hasGotSeasonAwards = info.hasGotSeasonAwards.value === 1;
    // The message can arrive many times; removing the old timer first leaves just one running.
    this.stopTick();
    Timer.add(1, 0, this, this.onTick);
    // Sets the stage before the event goes out, so that listeners don't draw the new data with the
    // old stage.
    this.followClock();
    GameDispatcher.send(EventName.ZHENGBA_SEASON_INFO_UPDATE);
  }

  stopTick(): void {
    Timer.remove(this, this.onTick);
  }

  updateMemberList({ memberList }: { memberList: ZhengbaSeasonRankMsgVo[] }): void {
    this.memberList = inRankOrder(memberList);
    GameDispatcher.send(EventName.ZHENGBA_SEASON_MEMBER_LIST_UPDATE);
  }

  updateRank({ rankList }: { rankList: ZhengbaSeasonRankMsgVo[] }): void {
    this.rankList = inRankOrder(rankList);
    GameDispatcher.send(EventName.ZHENGBA_SEASON_RANK_UPDATE);
  }

  /**
   * Both values are replaced together before the event, because a task's status depends on the two
   * of them.
   */
  updateStageAward({ stageList, zbScore }: { stageList: number[]; zbScore: number }): void {
    this.awardIdList = stageList;
    this.score = zbScore;
    GameDispatcher.send(EventName.ZHENGBA_SEASON_STAGE_AWARD_UPDATE);
  }

  /**
   * Reports a new stage as soon as the client's clock has reached it. The server's message may come a moment earlier.
   */
  private onTick(): void {
    const before = this.stage;
    this.followClock();
    if (this.stage !== before) GameDispatcher.send(EventName.ZHENGBA_SEASON_INFO_UPDATE);
  }

  private followClock(): void {
    const { SIGN_UP, COMPETITION, SHOW } = ZhengbaSeasonStage;
    const before = this.stage;
    this.stage = stageAt(GameManager.getInstance().clientTime, this.beginTime, param);
    // Sent only if the client saw the competition run. Whoever starts the game during SHOW goes
    // from NOT_OPEN straight to SHOW and gets no such event.
    if (before === COMPETITION && this.stage === SHOW)
      GameDispatcher.send(EventName.ZHENGBA_SEASON_COMPETITION_STAGE_END);
    // Entering the sign-up stage from any other one resets the contest's chat channel. This
    // includes the first message after the start, when the stage is still NOT_OPEN.
    if (before !== SIGN_UP && this.stage === SIGN_UP)
      GameDispatcher.send(EventName.RESET_CHAT_CHANNEL, ChannelType.ZHENGBA);
  }
}

/** Sorts players by rank. Those without one come last. */
const inRankOrder = (rows: ZhengbaSeasonRankMsgVo[]) =>
  [...rows].sort((a, b) => Number(!a.rank.value) - Number(!b.rank.value) || a.rank.value - b.rank.value);
