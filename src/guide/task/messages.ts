import { BaseMsg } from '#core/wire/BaseMsg';
import { Int8 } from '#core/wire/Int8';
import { Int16 } from '#core/wire/Int16';
import { SteadyCmd } from '#core/wire/SteadyCmd';
import { PropRewardMsgVo } from '#items/prop/messages';

/** The current main task. Its id is 0 when all tasks are finished. */
export class M_TASK_INFO extends BaseMsg {
  static readonly MSG = 17001;
  id = 0;
  des = '';
  count = 0;
  maxCount = 0;
  /** The place where the task is done: a `HandlerType` and its parameters (`params`). */
  funId = new Int16();
  icon = new Int16();
  rewardList = [new PropRewardMsgVo()];
  isComplete = new Int8();
  params = '';
  /** One of `WeakGuideId`, or 0. */
  weakGuideId = new Int16();
}

export class M_TASK_UPDATE extends BaseMsg {
  static readonly MSG = 43101;
  count = 0;
  isComplete = new Int8();
}

export class C_TASK_SUBMIT extends SteadyCmd {
  static readonly CMD = 43102;
}

/** The server sends this before the next task. `result` is 0 for success, else the id of a text. */
export class M_TASK_SUBMIT extends BaseMsg {
  static readonly MSG = 43102;
  result = new Int16();
}

export class DailyTaskMsgVo extends BaseMsg {
  id = 0;
  icon = 0;
  des = '';
  count = 0;
  maxCount = 0;
  /** How many points of liveness the task gives. */
  rewardValue = new Int8();
  /** The place where the task is done: a `HandlerType` and its parameter (`paramId`). */
  jumpId = new Int16();
  mainCityExp = 0;
  rewardSilverCoin = 0;
  /** 1 once the award has been claimed. */
  rewardStatus = new Int8();
  paramId = new Int16();
  /** One of `WeakGuideId`, or 0. */
  weakGuideId = new Int16();
  /** The function that the task needs, which is a `fun_id` of the table `functionOpen`; 0 if it needs none. */
  funId = new Int16();
}

class DailyBoxMsgVo extends BaseMsg {
  /** How much liveness the box takes. */
  liveness = 0;
  hasGet = new Int8();
  rewardList = [new PropRewardMsgVo()];
}

export class M_DAY_TASK_INFO extends BaseMsg {
  static readonly MSG = 43110;
  taskList = [new DailyTaskMsgVo()];
  rewardList = [new DailyBoxMsgVo()];
}

export class M_DAY_TASK_UPDATE extends BaseMsg {
  static readonly MSG = 43111;
  id = 0;
  count = 0;
}

/** Claims the box that takes this liveness. */
export class C_DAY_TASK_SUBMIT extends SteadyCmd {
  static readonly CMD = 43112;
  liveness = 0;
}

export class M_DAY_TASK_SUBMIT extends BaseMsg {
  static readonly MSG = 43112;
  /** 0 for success, else the id of the text that says why not. */
  result = new Int16();
  liveness = 0;
}

export class C_DAY_TASK_COMPLETE_REWARD extends SteadyCmd {
  static readonly CMD = 43113;
  id = 0;
}

export class M_DAY_TASK_COMPLETE_REWARD extends BaseMsg {
  static readonly MSG = 43113;
  id = 0;
}

export class SideTaskMsgVo extends BaseMsg {
  id = 0;
  count = 0;
  maxCount = 0;
  /** 1 once the award has been claimed. */
  rewardStatus = new Int8();
}

export class M_SIDE_TASK_INFO extends BaseMsg {
  static readonly MSG = 43120;
  taskList = [new SideTaskMsgVo()];
}

export class M_SIDE_TASK_UPDATE extends BaseMsg {
  static readonly MSG = 43121;
  taskList = [new SideTaskMsgVo()];
}

export class C_SIDE_TASK_COMPLETE_REWARD extends SteadyCmd {
  static readonly CMD = 43122;
  id = 0;
}

export class M_SIDE_TASK_COMPLETE_REWARD extends BaseMsg {
  static readonly MSG = 43122;
  id = 0;
}
