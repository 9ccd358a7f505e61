// The base classes for the records of all passes.
import { BaseMsg } from '#core/wire/BaseMsg';
import { Int8 } from '#core/wire/Int8';
import { Int16 } from '#core/wire/Int16';
import { PropBaseMsgVo } from '#items/prop/messages';

export class PassTaskMsgVo extends BaseMsg {
  taskId = new Int16();
  /** The day of the pass, from 1. */
  day = new Int8();
  type = new Int8();
  condition = 0;
  needCount = new Int16();
  desc = '';
  /** The place to which the task's button leads: a `HandlerType` and its parameter. */
  jumpId = new Int16();
  subPage = new Int16();
  weekId = new Int16();
  awardList = [new PropBaseMsgVo()];
}

export class PassGoalMsgVo extends BaseMsg {
  id = new Int16();
  needCount = 0;
  desc = '';
  awardList = [new PropBaseMsgVo()];
}

export class PassTaskStatusMsgVo extends BaseMsg {
  taskId = new Int16();
  /** A `ClaimState`, like all states of a pass. */
  status = new Int8();
  count = 0;
}

export class PassGoalStatusMsgVo extends BaseMsg {
  id = new Int16();
  /** 1: not reached, 2: can be claimed, 3: claimed. */
  status = new Int8();
}
