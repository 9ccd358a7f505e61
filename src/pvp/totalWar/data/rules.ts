// The mode's tables, and the calendar of a season.
import { RankRewardVo } from '../../shared/RankRewardVo';

export const DAY = 86400;
export const ZONES = 10;

export const TotalWarStage = { NONE: 0, EARLY: 1, LATE: 2, KNOCKOUT: 3, RESULTS: 4 } as const;
export const MatchState = { ATTACKER_WON: 0, DEFENDER_WON: 1, OPEN: 2 } as const;
/** The rounds of the knockout, named after the number of players in them. */
export const Tier = { OF_64: 1, OF_32: 2, OF_16: 3, OF_8: 4, OF_4: 5, FINAL: 6 } as const;

export class TotalWarRules {
  stageDays: readonly number[] = [];
  /** The days of each sub-stage of the knockout. */
  topStageDays: readonly number[] = [];
  maxChallengeStageTeamCount = 0;
  maxTopMatchStageTeamCount = 0;
  freeCount = 0;
  /** The prices of the first paid challenge, the second and so on. The last price is also that of all further ones. */
  costs: readonly number[] = [];
  /** How much more score and how many more coins a hidden opponent brings, in percent. */
  percent1 = 0;
  percent2 = 0;
  likeCoinNum = 0;
}

/** A grade, with the award that it brings at the end of the season. */
export class TotalWarGradeAwardVo extends RankRewardVo {
  min_grade_score = 0;
  max_grade_score = 0;
  grade = 1;
  /** The step within the grade. Smaller is better; 0 if the grade has no steps. */
  subGrade = 0;
  teams = 1;

  get minGradeScore(): number {
    return this.min_grade_score;
  }

  get maxGradeScore(): number {
    return this.max_grade_score;
  }
}

export class TotalWarTaskCfgVo {
  id = 0;
  des = '';
  count = 0;
  award: readonly { tid: number; count: number }[] = [];
}

/** The number of the period in which a day lies, or 0 if it lies in none. Both count from 1. */
export function periodOf(day: number, lengths: readonly number[]): number {
  let end = 0;
  for (const [at, length] of lengths.entries()) {
    end += length;
    if (day > 0 && day <= end) return at + 1;
  }
  return 0;
}

export const daysOf = (lengths: readonly number[], count = lengths.length): number =>
  lengths.slice(0, count).reduce((sum, days) => sum + days, 0);

export const attackCost = ({ costs, freeCount }: TotalWarRules, attackCount: number): number =>
  costs[Math.max(0, Math.min(attackCount - freeCount, costs.length - 1))] ?? 0;
