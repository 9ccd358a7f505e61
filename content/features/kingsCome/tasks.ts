import type { KingsComeRow } from '#activity/kingsCome/KingsComeTaskCfgListVo';
import type { Goal } from '../task/goals';

/** `goal` tells the stand-in what the task counts. */
export interface KingsComeTask extends KingsComeRow {
  readonly goal: Goal;
}
