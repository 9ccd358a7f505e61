/*
 * Defines what client and server exchange about ranks: three commands to get promoted, take the
 * salary and claim a task's reward, and four messages with ranks, salary state and tasks. The
 * records are nested in the messages as lists. Fields of type Int8 and Int16 are objects whose
 * number is read through value, while plain fields are numbers themselves.
 */
import { BaseCmd } from '#core/wire/BaseCmd';
import { BaseMsg } from '#core/wire/BaseMsg';
import { Int8 } from '#core/wire/Int8';
import { Int16 } from '#core/wire/Int16';
import { SteadyCmd } from '#core/wire/SteadyCmd';
import { WireRecord } from '#core/wire/WireRecord';

/**
 * A task moves from INCOMPLETE through CANRECEIVE to HASGOT when its reward is claimed. The
 * numbers arrive from the server, so they can't be changed here alone.
 */
export const MilitaryTaskType = { INCOMPLETE: 0, CANRECEIVE: 1, HASGOT: 2 } as const;

export class SalaryVo extends WireRecord {
  propTid = 0;
  propCount = 0;
  isBind = new Int8();
  overTime = 0;
}

export class AttributeAdditionVo extends WireRecord {
  /** An `AttType`. */
  key = new Int16();
  attribute = 0;
}

export class MilitaryRankCfgVo extends WireRecord {
  militaryRankLvl = new Int16();
  /**
   * Has the same form as the salary, and rankRecords turns both into props in the same way.
   */
  needList = [new SalaryVo()];
  salaryArr = [new SalaryVo()];
  attributeAdditionArr = [new AttributeAdditionVo()];
}

export class MilitaryTaskMsgVo extends WireRecord {
  /** The task's `type` in the table `militaryRank`. */
  taskType = new Int16();
  taskCount = 0;
  /** A `MilitaryTaskType`. */
  taskStatus = new Int8();
}

export class C_MILITARY_RANK_UP extends BaseCmd {
  static readonly CMD = 43600;
}

export class C_MILITARY_RANK_TAKE_AWARD extends SteadyCmd {
  static readonly CMD = 43601;
}

export class C_MILITARY_TASK_DRAW extends SteadyCmd {
  static readonly CMD = 43602;
  /** The task's `type` in the table `militaryRank`. */
  type = new Int16();
}

/** All ranks, sorted from the lowest. */
export class M_MILITARY_RANK_CFG extends BaseMsg {
  static readonly MSG = 43603;
  militaryRankCfgArr = [new MilitaryRankCfgVo()];
}

export class M_MILITARY_RANK_AWARD extends BaseMsg {
  static readonly MSG = 43604;
  /** 0 if today's salary can be claimed. */
  state = new Int8();
}

export class M_MILITARY_TASK_LIST extends BaseMsg {
  static readonly MSG = 43605;
  taskList = [new MilitaryTaskMsgVo()];
}

/**
 * Has the form of the full list but a number of its own.
 */
export class M_MILITARY_TASK_UPDATE extends BaseMsg {
  static readonly MSG = 43606;
  taskList = [new MilitaryTaskMsgVo()];
}
