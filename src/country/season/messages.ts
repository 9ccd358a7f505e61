import { BaseMsg } from '#core/wire/BaseMsg';
import { Int8 } from '#core/wire/Int8';
import { Int16 } from '#core/wire/Int16';
import { Int64 } from '#core/wire/Int64';
import { SteadyCmd } from '#core/wire/SteadyCmd';
import { RankedPlayerMsgVo } from '#social/chart/RankedPlayerMsgVo';

export const GoalKind = { PRIVATE: 1, CAMP: 2, WORLD: 3 } as const;
export const GoalStatus = { OPEN: 1, REACHED: 2, TAKEN: 3 } as const;

export class MergeSeasonStageInfoMsgVo extends BaseMsg {
  stageId = new Int16();
  startTime = 0;
  endTime = 0;
}

export class MergeSeasonCampRankMsgVo extends BaseMsg {
  /** 1: Wei, 2: Wu, 3: Shu. */
  camp = new Int8();
  /** The client's number of the camp, which decides its flag and colour. 1: Wei, 2: Shu, 3: Wu. */
  clientCamp = new Int8();
  rank = new Int8();
  score = 0;
}

export class MergeSeasonTaskInfoMsgVo extends BaseMsg {
  /** A row of the table `mergeSeasonGoal`. */
  id = 0;
  /** 1: running, 2: claimable, 3: claimed. */
  status = new Int8();
  value = 0;
}

export class MergeSeasonRankMsgVo extends RankedPlayerMsgVo {
  score = new Int64();
}

export class M_MERGE_SEASON_INFO extends BaseMsg {
  static readonly MSG = 26171;
  seasonId = new Int16();
  /** 0 if no stage is running. */
  stageId = new Int16();
  startTime = 0;
  endTime = 0;
  stageList = [new MergeSeasonStageInfoMsgVo()];
  campRankList = [new MergeSeasonCampRankMsgVo()];
  privateGoalList = [new MergeSeasonTaskInfoMsgVo()];
  campGoalList = [new MergeSeasonTaskInfoMsgVo()];
  worldGoalList = [new MergeSeasonTaskInfoMsgVo()];
}

export class C_MERGE_SEASON_GET_AWARD extends SteadyCmd {
  static readonly CMD = 53500;
  /** 1: a goal of the player, 2: of his nation, 3: of the world. */
  kind = new Int8();
  id = 0;
}

export class M_MERGE_SEASON_GOAL_UPDATE extends BaseMsg {
  static readonly MSG = 53500;
  /** 1: goals of the player, 2: of his nation, 3: of the world. */
  kind = new Int8();
  goalList = [new MergeSeasonTaskInfoMsgVo()];
}

export class C_MERGE_SEASON_RANK extends SteadyCmd {
  static readonly CMD = 53501;
}

export class M_MERGE_SEASON_RANK extends BaseMsg {
  static readonly MSG = 53501;
  rankList = [new MergeSeasonRankMsgVo()];
  myRank = new MergeSeasonRankMsgVo();
}

export class M_MERGE_SEASON_CAMP_RANK extends BaseMsg {
  static readonly MSG = 53502;
  campRankList = [new MergeSeasonCampRankMsgVo()];
}

export class C_MERGE_SEASON_CALENDAR_RANK extends SteadyCmd {
  static readonly CMD = 53600;
  /** A row of the table `mergeSeasonCalendar`. */
  type = new Int16();
}

export class M_MERGE_SEASON_CALENDAR_RANK extends BaseMsg {
  static readonly MSG = 53600;
  /** A row of the table `mergeSeasonCalendar`. */
  type = new Int16();
  rankList = [new MergeSeasonRankMsgVo()];
  myRank = new MergeSeasonRankMsgVo();
}
