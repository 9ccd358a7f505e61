/*
 * Defines what client and server exchange about the overlord pass. The server sends the goals and
 * the player's states in separate messages, then updates for tasks, payments and levels. The
 * client sends a command for each kind of claim, answered by the update of that kind or by the
 * shared refusal. The records only give names to those in `passMessages`.
 */
import { BaseMsg } from '#core/wire/BaseMsg';
import { Int16 } from '#core/wire/Int16';
import { SteadyCmd } from '#core/wire/SteadyCmd';
import { PassGoalMsgVo, PassGoalStatusMsgVo, PassTaskMsgVo, PassTaskStatusMsgVo } from './passMessages';

export class OverlordTaskCfgSocketVo extends PassTaskMsgVo {}
export class OverlordPayCfgSocketVo extends PassGoalMsgVo {}
export class OverlordLevelCfgSocketVo extends PassGoalMsgVo {}
export class OverlordTaskStatusSocketVo extends PassTaskStatusMsgVo {}
export class OverlordPayStatusSocketVo extends PassGoalStatusMsgVo {}
export class OverlordLevelStatusSocketVo extends PassGoalStatusMsgVo {}

export class M_OVERLORD_CFG extends BaseMsg {
  static readonly MSG = 24280;
  /**
   * The element in the initial list gives the field its type.
   */
  overlordTaskCfgList = [new OverlordTaskCfgSocketVo()];
  overlordPayCfgList = [new OverlordPayCfgSocketVo()];
  overlordLevelCfgList = [new OverlordLevelCfgSocketVo()];
}

export class M_OVERLORD_INFO extends BaseMsg {
  static readonly MSG = 24281;
  /**
   * The total the player has paid, which the manager keeps as `accPay`.
   */
  accCount = 0;
  taskInfoList = [new OverlordTaskStatusSocketVo()];
  payInfoList = [new OverlordPayStatusSocketVo()];
  levelInfoList = [new OverlordLevelStatusSocketVo()];
}

export class M_UPDATE_OVERLORD_TASK extends BaseMsg {
  static readonly MSG = 54520;
  /**
   * Can't add a task: the track drops entries whose id it has no state for.
   */
  overlordTaskStatusList = [new OverlordTaskStatusSocketVo()];
}

export class M_UPDATE_OVERLORD_PAY extends BaseMsg {
  static readonly MSG = 54521;
  overlordPayStatusList = [new OverlordPayStatusSocketVo()];
  accCount = 0;
}

export class M_UPDATE_OVERLORD_LEVEL extends BaseMsg {
  static readonly MSG = 54522;
  overlordLevelStatusList = [new OverlordLevelStatusSocketVo()];
}

/** The answer to a refused claim. */
export class M_OVERLORD_PROTO_RET extends BaseMsg {
  static readonly MSG = 54523;
  errCode = 0;
}

export class C_OVERLORD_TASK_GET extends SteadyCmd {
  /**
   * The same number as `M_UPDATE_OVERLORD_TASK`, which confirms the claim. Payments pair up
   * likewise at 54521 and levels at 54522.
   */
  static readonly CMD = 54520;
  taskId = new Int16();
}

export class C_OVERLORD_PAY_GET extends SteadyCmd {
  static readonly CMD = 54521;
  id = new Int16();
}

export class C_OVERLORD_LEVEL_GET extends SteadyCmd {
  static readonly CMD = 54522;
  id = new Int16();
}
