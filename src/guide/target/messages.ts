/*
 * Defines what client and server exchange about targets: the full info, two smaller updates, and a
 * claim with its award. The info carries both count and states, while each update carries one of
 * them.
 */
import { BaseMsg } from '#core/wire/BaseMsg';
import { Int8 } from '#core/wire/Int8';
import { Int16 } from '#core/wire/Int16';
import { SteadyCmd } from '#core/wire/SteadyCmd';
import { PropRewardMsgVo } from '#items/prop/messages';

/**
 * The values are those sent in `state`, so they must match the server's.
 */
export const TargetState = { AHEAD: 0, CLAIMABLE: 1, CLAIMED: 2 } as const;

class TaskTargetMsgVo extends BaseMsg {
  id = new Int16();
  /** 0: not reached, 1: can be claimed, 2: claimed. */
  state = new Int8();
}

export class M_TASK_TARGET_INFO extends BaseMsg {
  static readonly MSG = 43201;
  /** How far the player is. Every target has its own `task_count`. */
  num = new Int16();
  task_list = [new TaskTargetMsgVo()];
}

export class M_TASK_TARGET_UPDATE extends BaseMsg {
  static readonly MSG = 43202;
  update_list = [new TaskTargetMsgVo()];
}

export class M_TASK_TARGET_UPDATE_NUM extends BaseMsg {
  static readonly MSG = 43203;
  num = new Int16();
}

/**
 * The request and its answer share the number 43204, one as CMD and the other as MSG.
 */
export class C_GET_TASK_TARGET_AWARD extends SteadyCmd {
  static readonly CMD = 43204;
  id = new Int16();
}

export class M_TASK_TARGET_AWARD extends BaseMsg {
  static readonly MSG = 43204;
  award_list = [new PropRewardMsgVo()];
}
