/*
 * Defines what the client and the server exchange about the season pass: the `M_` classes come
 * from the server, the `C_` classes go to it. `M_SEASON_ORDER_INFO` gives the whole state, and the
 * two update messages change parts of it afterwards. Commands and messages are numbered
 * separately, so equal numbers don't make a pair: a season task is claimed with 58051 and answered
 * with 58052.
 */
import { BaseCmd } from '#core/wire/BaseCmd';
import { BaseMsg } from '#core/wire/BaseMsg';
import { Int8 } from '#core/wire/Int8';
import { Int16 } from '#core/wire/Int16';
import { Kv32_32MsgVo } from '#core/wire/messages';
import { SteadyCmd } from '#core/wire/SteadyCmd';

export class SeasonTaskMsgVo extends BaseMsg {
  /**
   * Read through `.value`, unlike `taskId` in the claims, which is a plain number.
   */
  id = new Int16();
  count = 0;
  /** A `ClaimState`. */
  state = new Int8();
}

/** The id of a level (`type`), and what has been claimed of it, a `Claimed` (`value`). */
export class KvListMsgVo extends Kv32_32MsgVo {}

export class M_SEASON_ORDER_INFO extends BaseMsg {
  static readonly MSG = 24391;
  /**
   * Above 0 if the player has the advanced pass.
   */
  isBuy = new Int8();
  /**
   * Selects the levels: the manager keeps the rows of its level table that have this cycle.
   */
  cycle = new Int8();
  seasonTaskList = [new SeasonTaskMsgVo()];
  weekTaskList = [new SeasonTaskMsgVo()];
  /** Lists every level of the cycle. */
  drawList = [new KvListMsgVo()];
}

/** `succ` is 0 for success in all answers below. */
export class M_SEASON_ORDER_STAGE_DRAW extends BaseMsg {
  static readonly MSG = 58050;
  succ = 0;
  id = new Int16();
}

export class M_SEASON_ORDER_STAGE_UPDATE extends BaseMsg {
  static readonly MSG = 58051;
  /**
   * The manager skips levels that it has no claims for, so this has an effect only after
   * `M_SEASON_ORDER_INFO` has listed them.
   */
  stageAwardList = [new KvListMsgVo()];
}

export class M_SEASON_ORDER_TASK_DRAW extends BaseMsg {
  static readonly MSG = 58052;
  succ = 0;
  taskId = 0;
}

export class M_SEASON_ORDER_TASK_UPDATE extends BaseMsg {
  static readonly MSG = 58053;
  taskUpdateList = [new SeasonTaskMsgVo()];
  weeklyTaskUpdateList = [new SeasonTaskMsgVo()];
}

/**
 * Has the same fields as the answer for a season task. Only the class tells which list is meant.
 */
export class M_SEASON_ORDER_WEEKLY_TASK_DRAW extends BaseMsg {
  static readonly MSG = 58054;
  succ = 0;
  taskId = 0;
}

export class M_SEASON_ORDER_BUY_LEVEL extends BaseMsg {
  static readonly MSG = 58055;
  succ = 0;
}

export class C_SEASON_ORDER_STAGE_DRAW extends SteadyCmd {
  static readonly CMD = 58050;
  id = new Int16();
}

export class C_SEASON_ORDER_TASK_DRAW extends SteadyCmd {
  static readonly CMD = 58051;
  taskId = 0;
}

export class C_SEASON_ORDER_WEEKLY_TASK_DRAW extends SteadyCmd {
  static readonly CMD = 58052;
  taskId = 0;
}

export class C_SEASON_ORDER_BUY_LEVEL extends BaseCmd {
  static readonly CMD = 58053;
  count = new Int16();
}
