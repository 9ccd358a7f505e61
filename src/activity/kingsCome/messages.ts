import { BaseMsg } from '#core/wire/BaseMsg';
import { Int8 } from '#core/wire/Int8';
import { SteadyCmd } from '#core/wire/SteadyCmd';
import { PropBaseMsgVo } from '#items/prop/messages';
import { ClaimState } from '../shared/ClaimState';

/** The states of the tasks and of the final award. */
export const kingsComeAwardStatus = {
  PROCESS: ClaimState.LOCKED,
  SUCCESS: ClaimState.READY,
  GOT: ClaimState.TAKEN,
} as const;

export class KingsComeTaskMsgVo extends BaseMsg {
  /** The `type` of the task's row in the table `kingsCome`. */
  type = new Int8();
  /** 1: not reached, 2: can be claimed, 3: claimed. */
  status = new Int8();
}

export class M_KING_COME_TASK_INFO extends BaseMsg {
  static readonly MSG = 58220;
  /** The final award. 1: not reached, 2: can be claimed, 3: claimed. */
  status = new Int8();
  endTime = 0;
  taskList = [new KingsComeTaskMsgVo()];
}

export class C_KINGS_COME_AWARD_GET extends SteadyCmd {
  static readonly CMD = 58221;
  /** The task's `type`. */
  type = new Int8();
}

export class M_KINGS_COME_AWARD_UPDATE extends BaseMsg {
  static readonly MSG = 58221;
  task = new KingsComeTaskMsgVo();
  propList = [new PropBaseMsgVo()];
}

export class C_KINGS_COME_FINAL_AWARD_GET extends SteadyCmd {
  static readonly CMD = 58222;
}

export class M_KINGS_COME_FINAL_AWARD_STATUS extends BaseMsg {
  static readonly MSG = 58222;
  /** 1: not reached, 2: can be claimed, 3: claimed. */
  status = new Int8();
  propList = [new PropBaseMsgVo()];
}
