/*
 * Defines what the board and the server say to each other: the configuration, the player's
 * progress, an update for each track and a command to claim from each. The entries of the lists
 * take their fields from the general pass messages. The initial values also give the fields their
 * types, which is why the lists start with one entry: an empty list would not tell what it holds.
 */
import { BaseMsg } from '#core/wire/BaseMsg';
import { Int16 } from '#core/wire/Int16';
import { SteadyCmd } from '#core/wire/SteadyCmd';
import { PassGoalMsgVo, PassGoalStatusMsgVo, PassTaskMsgVo, PassTaskStatusMsgVo } from '../overlordPass/passMessages';

/**
 * The entry classes add nothing to their bases; they give each track its own name, for goals as
 * well as for states.
 */
export class ThatchedBoardTaskCfgSocketVo extends PassTaskMsgVo {}
export class ThatchedBoardPayCfgSocketVo extends PassGoalMsgVo {}
export class ThatchedBoardLevelCfgSocketVo extends PassGoalMsgVo {}
export class ThatchedBoardTaskStatusSocketVo extends PassTaskStatusMsgVo {}
export class ThatchedBoardPayStatusSocketVo extends PassGoalStatusMsgVo {}
export class ThatchedBoardLevelStatusSocketVo extends PassGoalStatusMsgVo {}

export class M_THATCHED_BOARD_CFG extends BaseMsg {
  static readonly MSG = 24170;
  thatchedBoardTaskCfgList = [new ThatchedBoardTaskCfgSocketVo()];
  thatchedBoardPayCfgList = [new ThatchedBoardPayCfgSocketVo()];
  thatchedBoardLevelCfgList = [new ThatchedBoardLevelCfgSocketVo()];
}

/**
 * Carries progress alone: what the tasks and goals are comes in M_THATCHED_BOARD_CFG.
 */
export class M_THATCHED_BOARD_INFO extends BaseMsg {
  static readonly MSG = 24171;
  accCount = 0;
  taskInfoList = [new ThatchedBoardTaskStatusSocketVo()];
  payInfoList = [new ThatchedBoardPayStatusSocketVo()];
  levelInfoList = [new ThatchedBoardLevelStatusSocketVo()];
}

/**
 * An update has the same number as the claim for its track: 58210 is this message as `MSG` and the
 * claim of a task as `CMD`. The two are told apart by direction, not by number.
 */
export class M_UPDATE_THATCHED_BOARD_TASK extends BaseMsg {
  static readonly MSG = 58210;
  thatchedBoardTaskStatusList = [new ThatchedBoardTaskStatusSocketVo()];
}

export class M_UPDATE_THATCHED_BOARD_PAY extends BaseMsg {
  static readonly MSG = 58211;
  thatchedBoardPayStatusList = [new ThatchedBoardPayStatusSocketVo()];
  accCount = 0;
}

export class M_UPDATE_THATCHED_BOARD_LEVEL extends BaseMsg {
  static readonly MSG = 58212;
  thatchedBoardLevelStatusList = [new ThatchedBoardLevelStatusSocketVo()];
}

export class C_THATCHED_BOARD_TASK_GET extends SteadyCmd {
  static readonly CMD = 58210;
  /**
   * The id is written as an `Int16`, so it has to stay within 32767.
   */
  taskId = new Int16();
}

export class C_THATCHED_BOARD_PAY_GET extends SteadyCmd {
  static readonly CMD = 58211;
  id = new Int16();
}

export class C_THATCHED_BOARD_LEVEL_GET extends SteadyCmd {
  static readonly CMD = 58212;
  id = new Int16();
}
