/*
 * Holds the state of the season as the server sent it and answers what the windows and icons ask
 * about it. `updateInfo` replaces the whole state, while `updateGoals` and `updateRank` change
 * their own part, and each sends an event after storing. Stages, goals and awards are not kept in
 * a filtered form: the getters join the stored messages with the config tables on each call.
 * Several answers also depend on the clock, so listeners are told again at the times when these
 * can change.
 */
import { tellAgain } from '#activity/contest/tellAgain';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { ConfigTable } from '#core/config/ConfigTable';
import { param } from '#core/config/param';
import { SystemIconID } from '#core/const/SystemIconID';
import { GameManager } from '#core/state/GameManager';
import { Manager } from '#core/state/Manager';
import { SystemOpenManager } from '#guide/functionOpen/SystemOpenManager';
import { amountsOf } from '#items/prop/amounts';
import { RoleManager } from '#player/role/RoleManager';
import { RankRewardVo } from '#pvp/shared/RankRewardVo';
import { type ContestRanking, ContestRankVo, rankingOf } from '#social/chart/ContestRankVo';
import {
  GoalKind,
  GoalStatus,
  type M_MERGE_SEASON_GOAL_UPDATE,
  type M_MERGE_SEASON_INFO,
  type M_MERGE_SEASON_RANK,
  type MergeSeasonCampRankMsgVo,
  type MergeSeasonStageInfoMsgVo,
  type MergeSeasonTaskInfoMsgVo,
} from './messages';

const PARAM_ORDER_DAYS = 847;
const DAY = 86_400;
/** The icon of each season, starting with the first one. */
export const SEASON_ICONS = Array.from({ length: 10 }, (_, at) => SystemIconID.MERGE_SEASON_1 + at);

class MergeSeasonStageConfigVo {
  id = 0;
  /** `stageName` is the stage's number in words, `name` its own name. */
  stageName = '';
  name = '';
}

/** Ids are unique across the three kinds of goals. */
export class MergeSeasonGoalConfigVo {
  id = 0;
  kind = 0;
  stage = 0;
  des = '';
  target = 0;
  award: readonly { tid: number; count: number }[] = [];
  /** A `HandlerType`: the jump to the place where the goal is reached; 0 for none. */
  jump = 0;
  params = '';
}

class MergeSeasonRankAwardVo extends RankRewardVo {
  season = 0;
  /** For awards of the camps: the player's office. */
  type = 0;
}

class MergeSeasonRankVo extends ContestRankVo {}

type MergeSeasonStageInfoVo = MergeSeasonStageInfoMsgVo;
type MergeSeasonCampRankVo = MergeSeasonCampRankMsgVo;

export interface MergeSeasonTaskInfoVo {
  readonly config: MergeSeasonGoalConfigVo;
  readonly status: number;
  readonly value: number;
}

export class MergeSeasonManager extends Manager {
  readonly stageConfigs = new ConfigTable(MergeSeasonStageConfigVo, 'id');
  readonly goalConfigs = new ConfigTable(MergeSeasonGoalConfigVo, 'id', { award: amountsOf });
  readonly countryRankAwards = new ConfigTable(MergeSeasonRankAwardVo, 'id');
  readonly privateRankAwards = new ConfigTable(MergeSeasonRankAwardVo, 'id');
  /** 0 if the server has no season. */
  season = 0;
  /**
   * 0 if no stage is running; `shownStage` then falls back to the last one.
   */
  stage = 0;
  startTime = 0;
  endTime = 0;
  stageList: readonly MergeSeasonStageInfoVo[] = [];
  campRankList: readonly MergeSeasonCampRankVo[] = [];
  /** The ranking of the players; null until the server has sent it. */
  ranking: ContestRanking<MergeSeasonRankVo> | null = null;
  /**
   * The server's goals by id. Their texts, targets and awards are in `goalConfigs`.
   */
  private readonly goals = new Map<number, MergeSeasonTaskInfoMsgVo>();

  get maxStageId(): number {
    // The 0 is the result for an empty list, for which `Math.max` alone would give -Infinity.
    return Math.max(0, ...this.stageList.map(({ stageId }) => stageId.value));
  }

  /** When the last stage ends and the season's awards are given. */
  get lastStageEndTime(): number {
    return Math.max(0, ...this.stageList.map(({ endTime }) => endTime));
  }

  get isActvityOpen(): boolean {
    const now = GameManager.getInstance().clientTime;
    // The start belongs to the season and the end does not: with times 100 and 200, it is open at
    // 100 and closed at 200.
    return this.season > 0 && this.startTime <= now && now < this.endTime;
  }

  get myCampRankVo(): MergeSeasonCampRankVo | null {
    // This returns the object from the list itself, and `MergeSeasonCampItem` relies on that to
    // recognise the player's own camp.
    return this.campRankList.find(({ camp }) => camp.value === RoleManager.selfPlayerVo.campid) ?? null;
  }

  updateInfo(info: M_MERGE_SEASON_INFO): void {
    this.season = info.seasonId.value;
    this.stage = info.stageId.value;
    this.startTime = info.startTime;
    this.endTime = info.endTime;
    this.stageList = info.stageList;
    this.campRankList = info.campRankList;
    // The message holds the full set of goals, so those of an earlier season or stage must not
    // remain.
    this.goals.clear();
    for (const goal of [...info.privateGoalList, ...info.campGoalList, ...info.worldGoalList])
      this.goals.set(goal.id, goal);
    this.tellInfo();
    const stages = info.stageList.flatMap(({ startTime, endTime }) => [startTime, endTime]);
    // Passing one of these times changes what `isActvityOpen` and the countdown give without any
    // message from the server, so the same notice has to go out again.
    tellAgain(() => this.tellInfo(), [info.startTime, info.endTime, ...stages]);
  }

  updateGoals({ kind, goalList }: M_MERGE_SEASON_GOAL_UPDATE): void {
    // Without a season there is no set of goals that an update could belong to.
    if (!this.season) return;
    // Only the goals in the message are replaced; the others keep their status.
    for (const goal of goalList) this.goals.set(goal.id, goal);
    GameDispatcher.send(EventName.MERGE_SEASON_GOAL_UPDATE, kind.value);
  }

  updateRank(message: M_MERGE_SEASON_RANK): void {
    this.ranking = rankingOf(message, (row) => new MergeSeasonRankVo(row));
    GameDispatcher.send(EventName.MERGE_SEASON_RANK_UPDATE);
  }

  getCurStageInfoVo(): MergeSeasonStageInfoVo | null {
    // Null if the server's list lacks the stage, as it does before the first info.
    return this.stageList.find(({ stageId }) => stageId.value === this.shownStage) ?? null;
  }

  getCurStageVoConfigVo(): MergeSeasonStageConfigVo | null {
    return this.stageConfigs.get(this.shownStage);
  }

  statusOf(goalId: number): number {
    // A goal that the server has not sent counts as open, so it can be neither claimed nor taken.
    return this.goals.get(goalId)?.status.value ?? GoalStatus.OPEN;
  }

  /** The goals of the visible stage. */
  getGoalList(kind: number): MergeSeasonTaskInfoVo[] {
    // Goals without a config, of another kind or of another stage give an empty array, which
    // `flatMap` removes. The result is a new array, so callers may sort it.
    return [...this.goals.values()].flatMap(({ id, status, value }) => {
      const config = this.goalConfigs.get(id);
      return config?.kind === kind && config.stage === this.shownStage ? [{ config, status: status.value, value }] : [];
    });
  }

  hasAward(kind: number): boolean {
    // This looks at the visible stage only, so a reached goal of an earlier stage causes no dot.
    return this.getGoalList(kind).some(({ status }) => status === GoalStatus.REACHED);
  }

  getCountryRankAwardConfigList(type: number): MergeSeasonRankAwardVo[] {
    return this.countryRankAwards.all().filter((row) => row.season === this.season && row.type === type);
  }

  getPrivateRankAwardConfigList(): MergeSeasonRankAwardVo[] {
    return this.privateRankAwards.all().filter(({ season }) => season === this.season);
  }

  isShowBubble(): boolean {
    // The first season's icon stands for the whole feature here, whichever season is running.
    const isOpen = SystemOpenManager.getInstance().isSystempOpen(SystemIconID.MERGE_SEASON_1);
    // One reached goal of any kind is enough, but only while the season itself is open.
    return isOpen && this.isActvityOpen && Object.values(GoalKind).some((kind) => this.hasAward(kind));
  }

  isShowActivityIcon(systemId: number): boolean {
    // Neither the start nor the end of the season is checked here, only that the icon is the one
    // for the current season.
    return this.isOfThisSeason(systemId, SystemIconID.MERGE_SEASON_1);
  }

  isShowSeasonOrderIcon(systemId: number): boolean {
    // Seconds until the order's icon goes away, counted from the start of the season. With a
    // setting of 30 days it stays for 30 days, including the exact last second.
    const left = this.startTime + DAY * param(PARAM_ORDER_DAYS) - GameManager.getInstance().serverSec;
    return left >= 0 && this.isOfThisSeason(systemId, SystemIconID.SEASON_ORDER_1);
  }

  private tellInfo(): void {
    SystemOpenManager.getInstance().updateSystemIcon();
    GameDispatcher.send(EventName.MERGE_SEASON_INFO_UPDATE);
  }

  /** The last stage stays visible after its end, since its goals can still be claimed. */
  private get shownStage(): number {
    // With stages 1 to 4 in the list and `stage` at 0, this gives 4; with an empty list it gives
    // 0, for which nothing is found.
    return this.stage || this.maxStageId;
  }

  private isOfThisSeason(systemId: number, firstIcon: number): boolean {
    // A system without a config entry counts as open.
    const isOpen = SystemOpenManager.getInstance().getSystempOpenConfigVo(systemId)?.isOpened ?? true;
    // The icon ids of the seasons must follow one another. If the first icon were 500, then 502
    // would give 502 - 500 + 1 = 3 and fit season 3 only. Seasons beyond the number of icons get
    // none.
    const isOurs = this.season <= SEASON_ICONS.length && systemId - firstIcon + 1 === this.season;
    return isOpen && GameManager.getInstance().isMergeServer && this.season > 0 && isOurs;
  }
}
