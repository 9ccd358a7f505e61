/*
 * Keeps the state of the contest: its times, scores, goals and the last ranking. An info message
 * sets everything but the ranking, and smaller updates then replace the goals and scores of the
 * player or of the server. Each change is stored first and announced on the bus after, so that
 * listeners read the new values. The red dot is worked out from the stored goals, the contest's
 * times and whether the function is open.
 */
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { ConfigTable } from '#core/config/ConfigTable';
import { SystemIconID } from '#core/const/SystemIconID';
import { GameManager } from '#core/state/GameManager';
import { Manager } from '#core/state/Manager';
import type { Comkv32_8MsgVo } from '#core/wire/messages';
import { SystemOpenManager } from '#guide/functionOpen/SystemOpenManager';
import { amountsOf } from '#items/prop/amounts';
import { type ContestRanking, rankingOf } from '#social/chart/ContestRankVo';
import { tellAgain } from '../contest/tellAgain';
import { ClaimState } from '../shared/ClaimState';
import { IconDots } from '../shared/IconDots';
import type {
  ComAttr8_64MsgVo,
  M_STRONGEST_ARMY_INFO,
  M_STRONGEST_ARMY_PRIVATE_GOAL_UPDATE,
  M_STRONGEST_ARMY_RANK,
  M_STRONGEST_ARMY_SERVER_GOAL_UPDATE,
} from './messages';
import {
  GoalType,
  StrongestArmyGoalConfigVo,
  StrongestArmyGoalVo,
  StrongestArmyRankAwardVo,
  StrongestArmyRankVo,
} from './records';

/**
 * A contest between servers. Each player scores for himself and for his server. Scores are 64-bit numbers, kept as
 * strings.
 */
export class StrongestArmyManager extends Manager {
  readonly goalRows = new ConfigTable(StrongestArmyGoalConfigVo, undefined, { award: amountsOf });
  readonly rankAwards = new ConfigTable(StrongestArmyRankAwardVo, undefined, { props: amountsOf });

  /**
   * 0 until the first info arrives, which counts as not open.
   */
  startTime = 0;
  /** The end of scoring. */
  endTime = 0;
  /** The time at which the contest disappears. Until then goals can still be claimed. */
  showEndTime = 0;
  score = '0';
  serverScore = '0';
  privateGoalList: readonly StrongestArmyGoalVo[] = [];
  serverGoalList: readonly StrongestArmyGoalVo[] = [];
  /** The ranking that the server sent last; `rankType` says which one it is. */
  ranking: ContestRanking<StrongestArmyRankVo> | null = null;
  /**
   * Changes together with `ranking`, so that a ranking is not taken for one of another type.
   */
  private rankType = 0;
  private readonly typeScores = new Map<number, string>();
  private readonly dots = new IconDots();

  get isActvityOpen(): boolean {
    const now = GameManager.getInstance().clientTime;
    // The start belongs to the contest and the end does not: from 100 to 200 it is open at 100 and
    // at 199, but not at 200. `endTime` plays no part, as it ends the scoring only.
    return this.startTime > 0 && this.startTime <= now && now < this.showEndTime;
  }

  get rankList(): readonly StrongestArmyRankVo[] {
    return this.ranking?.list ?? [];
  }

  get myRankVo(): StrongestArmyRankVo | null {
    return this.ranking?.own ?? null;
  }

  /** Null if the last ranking was of another type. */
  rankingOf(type: number): ContestRanking<StrongestArmyRankVo> | null {
    return type === this.rankType ? this.ranking : null;
  }

  getTypeScore(type: number): string {
    // A type that has not been sent yet has the score 0.
    return this.typeScores.get(type) ?? '0';
  }

  goalsOf(type: GoalType): readonly StrongestArmyGoalVo[] {
    return type === GoalType.OWN ? this.privateGoalList : this.serverGoalList;
  }

  hasAward(type: GoalType): boolean {
    return this.goalsOf(type).some(({ status }) => status === ClaimState.READY);
  }

  isShowBubble(): boolean {
    // The goals stay in their lists when the contest is over, so without the check of the time an
    // unclaimed one would keep the dot lit.
    const isOpen = SystemOpenManager.getInstance().isSystempOpen(SystemIconID.STRONGEST_ARMY) && this.isActvityOpen;
    return isOpen && (this.hasAward(GoalType.OWN) || this.hasAward(GoalType.SERVER));
  }

  checkFlag(): void {
    this.dots.set(SystemIconID.STRONGEST_ARMY, this.isShowBubble());
  }

  /** Call this when the icon has appeared, or a function has opened. The icon may appear after its red dot was set. */
  repeatFlag(): void {
    // Comes first, so that the value repeated is the current one.
    this.checkFlag();
    this.dots.repeat(SystemIconID.STRONGEST_ARMY);
  }

  updateInfo(info: M_STRONGEST_ARMY_INFO): void {
    const { startTime, endTime, showEndTime, score, serverScore } = info;
    // The times must be stored before tellInfo, which works out the dot from them.
    Object.assign(this, { startTime, endTime, showEndTime, score: `${score}`, serverScore: `${serverScore}` });
    this.setTypeScores(info.typeScoreList);
    // The full lists are taken over without tellClaimed, so an info message does not report a
    // claim as successful.
    this.privateGoalList = this.sorted(info.privateGoalList, GoalType.OWN);
    this.serverGoalList = this.sorted(info.serverGoalList, GoalType.SERVER);
    this.tellInfo();
    // Whether the contest is open depends on the clock and can change without a message, so the
    // same news is handed over with the three times.
    tellAgain(() => this.tellInfo(), [startTime, endTime, showEndTime]);
  }

  updatePrivateGoal({ score, typeScoreList, privateGoalList }: M_STRONGEST_ARMY_PRIVATE_GOAL_UPDATE): void {
    this.score = `${score}`;
    this.setTypeScores(typeScoreList);
    // Must come before the new list is stored. It compares the news with the old goals, and
    // afterwards both would show the same status and no claim would be noticed.
    this.tellClaimed(privateGoalList, GoalType.OWN);
    this.privateGoalList = this.sorted(privateGoalList, GoalType.OWN);
    this.goalsChanged(GoalType.OWN);
  }

  updateServerGoal({ serverScore, serverGoalList }: M_STRONGEST_ARMY_SERVER_GOAL_UPDATE): void {
    this.serverScore = `${serverScore}`;
    // Compares with the old list too, so it stays ahead of the assignment.
    this.tellClaimed(serverGoalList, GoalType.SERVER);
    this.serverGoalList = this.sorted(serverGoalList, GoalType.SERVER);
    this.goalsChanged(GoalType.SERVER);
  }

  updateRank({ type: { value: type }, ...ranking }: M_STRONGEST_ARMY_RANK): void {
    this.rankType = type;
    // This calls the imported function, not the method of the same name. The type was taken out of
    // the message above, and each row is given it instead.
    this.ranking = rankingOf(ranking, (row) => new StrongestArmyRankVo(row, type));
    GameDispatcher.send(EventName.STRONGEST_ARMY_RANK_UPDATE, type);
  }

  private tellInfo(): void {
    // Runs again later through tellAgain, so it reads the fields and takes nothing from the
    // message.
    SystemOpenManager.getInstance().updateSystemIcon();
    GameDispatcher.send(EventName.STRONGEST_ARMY_INFO_UPDATE);
    this.checkFlag();
  }

  private setTypeScores(scores: readonly ComAttr8_64MsgVo[]): void {
    // Types that are missing from the message keep their last score, as the map is not cleared.
    for (const { key, value } of scores) this.typeScores.set(key.value, `${value}`);
  }

  /**
   * The place of a goal comes from the config table, and a goal without a row there gets 0. Goals
   * with an equal `sort` stay in the order of the message. `map` makes a new array, so the
   * message's own list is not reordered.
   */
  private sorted(goals: readonly Comkv32_8MsgVo[], type: GoalType): StrongestArmyGoalVo[] {
    return goals
      .map((goal) => new StrongestArmyGoalVo(goal, type, this.goalRows.get(goal.key)?.sort ?? 0))
      .sort((a, b) => a.sort - b.sort);
  }

  private tellClaimed(news: readonly Comkv32_8MsgVo[], type: GoalType): void {
    for (const { key: id, value } of news) {
      const before = this.goalsOf(type).find((goal) => goal.id === id)?.status;
      // A goal that was ready and is now taken has just been claimed. One that was already taken,
      // or was not in the old list, sends nothing, so an update that repeats old claims is not
      // reported twice.
      if (before === ClaimState.READY && value.value === ClaimState.TAKEN)
        GameDispatcher.send(EventName.STRONGEST_ARMY_GOAL_GET_SUCCESS, { id, type });
    }
  }

  private goalsChanged(type: GoalType): void {
    // The type tells listeners which of the two lists is new. The dot looks at both, so it is
    // worked out again either way.
    GameDispatcher.send(EventName.STRONGEST_ARMY_GOAL_UPDATE, { type });
    this.checkFlag();
  }
}
