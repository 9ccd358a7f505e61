import type { KingsComeRow } from '#activity/kingsCome/KingsComeTaskCfgListVo';
import type { Goal } from '../task/goals';

/** The stand-in reads from the table what a task counts. */
export interface KingsComeTask extends KingsComeRow {
  readonly goal: Goal;
}
