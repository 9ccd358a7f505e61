import { ClaimState } from '#activity/shared/ClaimState';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { ConfigTable } from '#core/config/ConfigTable';
import { EmbattleId } from '#core/const/EmbattleId';
import { GameManager } from '#core/state/GameManager';
import { Manager } from '#core/state/Manager';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { amountsOf } from '#items/prop/amounts';
import { checkMainCityBuildBubble } from '../../entrance/pvpModes';
import { RankRewardVo } from '../../shared/RankRewardVo';
import type * as wire from './messages';
import {
  type BattleKey,
  FightTotalWarResultVo,
  type FightTotalWarTopPlaybackResultVo,
  TotalWarGroupVo,
  type TotalWarLogVo,
  TotalWarTaskVo,
  type TotalWarVo,
} from './records';
import {
  attackCost,
  DAY,
  daysOf,
  periodOf,
  TotalWarGradeAwardVo,
  TotalWarRules,
  TotalWarStage,
  TotalWarTaskCfgVo,
} from './rules';

const GRADE_TEXTS = [14422, 14423, 14424, 14425, 14426, 14427, 14428];

export class TotalWarManager extends Manager {
  readonly ruleTable = new ConfigTable(TotalWarRules);
  readonly grades = new ConfigTable(TotalWarGradeAwardVo, 'id');
  readonly rankAwards = new ConfigTable(RankRewardVo, 'id');
  readonly tasks = new ConfigTable(TotalWarTaskCfgVo, 'id', { award: amountsOf });

  totalWarVo: TotalWarVo | null = null;
  taskVoList: TotalWarTaskVo[] | null = null;
  battleLogs: readonly TotalWarLogVo[] = [];
  /** Whether the player has opened the main window. */
  isOpenTotalWar = false;
  /** Whether the fight on the screen is a round of the knockout. */
  topMatchFight = false;
  /** Whether the next series of fights is the player's challenge and not a replay. */
  awaitsChallenge = false;
  /** The match of the knockout that was shown last. It opens again after its replay. */
  shownBattle: BattleKey | null = null;
  /** The scores before and after a challenge, if a new grade is still to be announced. */
  gradeNews: { readonly oldScore: number; readonly score: number } | null = null;
  fightTotalWarResultVo = new FightTotalWarResultVo();
  fightTotalWarTopPlaybackResultVo: FightTotalWarTopPlaybackResultVo | null = null;

  get rules(): TotalWarRules {
    return this.ruleTable.get(1) ?? new TotalWarRules();
  }

  get myScore(): number {
    return this.totalWarVo?.myScore ?? 0;
  }

  get startTime(): number {
    return this.totalWarVo?.beginTime ?? 0;
  }

  get endTime(): number {
    return this.endOfStage(TotalWarStage.RESULTS);
  }

  endOfStage(stage: number): number {
    return this.startTime + DAY * daysOf(this.rules.stageDays, stage);
  }

  get stage(): number {
    return periodOf(this.day, this.rules.stageDays);
  }

  get topStage(): number {
    return periodOf(this.day - daysOf(this.rules.stageDays, TotalWarStage.LATE), this.rules.topStageDays);
  }

  get isChallengeStage(): boolean {
    return this.stage === TotalWarStage.EARLY || this.stage === TotalWarStage.LATE;
  }

  /** The number of teams in the present stage, including locked ones. */
  get teamCount(): number {
    const { maxChallengeStageTeamCount, maxTopMatchStageTeamCount } = this.rules;
    return this.stage < TotalWarStage.KNOCKOUT ? maxChallengeStageTeamCount : maxTopMatchStageTeamCount;
  }

  /** The ids of the teams that the player may use now. */
  get teamIds(): number[] {
    const unlocked = this.stage < TotalWarStage.KNOCKOUT ? this.getUnlockTeamCount(this.myScore) : this.teamCount;
    return Array.from({ length: Math.min(unlocked, this.teamCount) }, (_, at) => EmbattleId.TOTAL_WAR_1 + at);
  }

  get freeLeft(): number {
    return this.rules.freeCount - (this.totalWarVo?.attackCount ?? 0);
  }

  getCost(): number {
    return attackCost(this.rules, this.totalWarVo?.attackCount ?? 0);
  }

  getUnlockTeamCount(score: number): number {
    return this.stepOf(score).teams;
  }

  getGrade1(score: number): number {
    return this.stepOf(score).grade;
  }

  getGrade2(score: number): number {
    return this.stepOf(score).subGrade;
  }

  getGradeName(score: number): string {
    const textId = GRADE_TEXTS[this.getGrade1(score) - 1];
    return textId ? LanguageUtil.getLanguage(textId) : '';
  }

  /** The name of the grade with its sub-grade. */
  getFullGradeName(score: number): string {
    return `${this.getGradeName(score)}${this.getGrade2(score) || ''}`;
  }

  getShowScore(score: number): number {
    return score - this.stepOf(score).minGradeScore;
  }

  /** Above 0 if the grade has risen, below 0 if it has fallen. */
  gradeRise(oldScore: number, score: number): number {
    return this.getGrade1(score) - this.getGrade1(oldScore) || this.getGrade2(oldScore) - this.getGrade2(score);
  }

  getGradeAwardVoByScore(score: number): TotalWarGradeAwardVo | undefined {
    return this.grades
      .all()
      .find(({ minGradeScore, maxGradeScore }) => minGradeScore <= score && score <= maxGradeScore);
  }

  /** The grades with their awards, the best first. */
  get gradeAwardConfigList(): TotalWarGradeAwardVo[] {
    return this.grades.all().reverse();
  }

  get rankAwardConfigList(): RankRewardVo[] {
    return this.rankAwards.all();
  }

  getDailyTaskCfgById(id: number): TotalWarTaskCfgVo | null {
    return this.tasks.get(id);
  }

  get hasClaimableTask(): boolean {
    return !!this.taskVoList?.some(({ state }) => state === ClaimState.READY);
  }

  /**
   * Whether the mode has a red dot. It also has one on the only day on which a player in the knockout can set his
   * teams, until he opens the window.
   */
  checkBubble(): boolean {
    return this.hasClaimableTask || (!this.isOpenTotalWar && this.topStage === 1 && !!this.totalWarVo?.zoneId);
  }

  updateTotalWarData(message: wire.M_TOTAL_WAR_REFRESH): void {
    if (!this.totalWarVo) return;
    this.totalWarVo.setOpponent(message);
    GameDispatcher.send(EventName.TOTAL_WAR_REFESH);
  }

  setTaskList({ taskList }: wire.M_TOTAL_WAR_TASK_LIST): void {
    this.taskVoList = taskList.map((task) => new TotalWarTaskVo().setData(task));
    this.sortTasks();
    GameDispatcher.send(EventName.TOTAL_WAR_TASK_SET);
  }

  updateTask({ taskList }: wire.M_TOTAL_WAR_TASK_UPDATE): void {
    if (!this.taskVoList) return;
    for (const task of taskList) this.taskVoList.find(({ id }) => id === task.id.value)?.setData(task);
    this.sortTasks();
    GameDispatcher.send(EventName.TOTAL_WAR_TASK_UPDATE);
  }

  updateBattleZoneInfo({ seasonId, zoneId, battleIdLlist, groupList }: wire.M_TOTAL_WAR_BATTLE_ZONE_INFO): void {
    const season = seasonId.value;
    const news = { season, zoneId: zoneId.value, list: groupList.map((match) => new TotalWarGroupVo(match, season)) };
    if (battleIdLlist.length) GameDispatcher.send(EventName.TOTAL_WAR_BATTLE_ZONE_INFO_UPDATE_PART, news);
    else GameDispatcher.send(EventName.TOTAL_WAR_BATTLE_ZONE_INFO_UPDATE, news);
  }

  /** The day of the season, from 1. The exact end of a day still belongs to it. */
  private get day(): number {
    const now = Math.ceil(GameManager.getInstance().clientTime);
    return this.startTime ? Math.max(0, Math.ceil((now - this.startTime) / DAY)) : 0;
  }

  private stepOf(score: number): TotalWarGradeAwardVo {
    return this.gradeAwardConfigList.find(({ minGradeScore }) => minGradeScore <= score) ?? new TotalWarGradeAwardVo();
  }

  private sortTasks(): void {
    this.taskVoList?.sort((a, b) => a.sort - b.sort || a.id - b.id);
    checkMainCityBuildBubble();
  }
}

export const totalWar = (): TotalWarManager => TotalWarManager.getInstance();
