import { BaseMsg } from '#core/wire/BaseMsg';
import { Int8 } from '#core/wire/Int8';
import { Int16 } from '#core/wire/Int16';
import { SteadyCmd } from '#core/wire/SteadyCmd';
import { PropBaseMsgVo } from '#items/prop/messages';

/** Any other number means that the task hasn't opened yet. */
export const TaskState = { RUNNING: 1, DONE: 2, CLAIMED: 3 } as const;

export class GodWeaponRewardTaskCfgMsgVo extends BaseMsg {
  taskId = new Int16();
  /** The day of the event on which the task opens. */
  day = new Int8();
  /** The place on the board, from 1, row by row. */
  gridId = new Int8();
  type = new Int8();
  conditon = 0;
  needCount = new Int16();
  desc = '';
  /** One of `HandlerType`, or 0. */
  jump = new Int16();
  /** The parameter of the jump; 0 for none. */
  subPage = new Int16();
  /** One of `WeakGuideId`, or 0. */
  guide = new Int16();
  awards = [new PropBaseMsgVo()];
}

export class GodWeaponRewardLineCfgMsgVo extends BaseMsg {
  id = new Int8();
  awards = [new PropBaseMsgVo()];
}

export class GodWeaponRewardStageCfgMsgVo extends BaseMsg {
  id = 0;
  /** How many finished lines open the box. */
  lineNum = 0;
  awards = [new PropBaseMsgVo()];
}

export class GodWeaponRewardTaskMsgVo extends BaseMsg {
  taskId = new Int16();
  num = 0;
  /** One of `TaskState`. */
  state = new Int8();
}

export class M_GODWEAPON_REWARD_CFG extends BaseMsg {
  static readonly MSG = 24790;
  taskCfgList = [new GodWeaponRewardTaskCfgMsgVo()];
  lineCfgList = [new GodWeaponRewardLineCfgMsgVo()];
  stageCfgList = [new GodWeaponRewardStageCfgMsgVo()];
}

export class M_GODWEAPON_REWARD_INFO extends BaseMsg {
  static readonly MSG = 24791;
  taskList = [new GodWeaponRewardTaskMsgVo()];
  finishLineList = [new Int8()];
  gotLineList = [new Int8()];
  /** How many lines are finished. */
  totalLineNum = 0;
  gotStageList = [0];
}

export class M_GODWEAPON_REWARD_TASK_UPDATE extends BaseMsg {
  static readonly MSG = 58510;
  /** The tasks that have changed. */
  taskList = [new GodWeaponRewardTaskMsgVo()];
}

export class M_GODWEAPON_REWARD_LINE_UPDATE extends BaseMsg {
  static readonly MSG = 58511;
  finishLineList = [new Int8()];
  totalLineNum = 0;
}

export class C_GODWEAPON_REWARD_GET_TASK_AWARD extends SteadyCmd {
  static readonly CMD = 58512;
  taskId = new Int16();
}

export class M_GODWEAPON_REWARD_GET_TASK_AWARD extends BaseMsg {
  static readonly MSG = 58512;
  /** 0 for success, else the id of the text that says why not. The same goes for the answers below. */
  errorCode = 0;
  awards = [new PropBaseMsgVo()];
}

export class C_GODWEAPON_REWARD_GET_LINE_AWARD extends SteadyCmd {
  static readonly CMD = 58513;
  id = new Int16();
}

export class M_GODWEAPON_REWARD_GET_LINE_AWARD extends BaseMsg {
  static readonly MSG = 58513;
  errorCode = 0;
  id = new Int16();
  awards = [new PropBaseMsgVo()];
}

export class C_GODWEAPON_REWARD_GET_STAGE_AWARD extends SteadyCmd {
  static readonly CMD = 58514;
  id = new Int16();
}

export class M_GODWEAPON_REWARD_GET_STAGE_AWARD extends BaseMsg {
  static readonly MSG = 58514;
  errorCode = 0;
  id = new Int16();
  awards = [new PropBaseMsgVo()];
}
