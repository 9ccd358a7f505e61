import { BaseMsg } from '#core/wire/BaseMsg';
import { Int8 } from '#core/wire/Int8';
import { Int16 } from '#core/wire/Int16';
import { SteadyCmd } from '#core/wire/SteadyCmd';
import { PropBaseMsgVo } from '#items/prop/messages';

export const GOD_HERO_ORDER_FLAG = { DAILY_TASK: 0, ORDER_TASK: 1 } as const;

export class GodHeroOrderTaskCfgMsgVo extends BaseMsg {
  taskId = new Int16();
  type = new Int8();
  condition = 0;
  needCount = new Int16();
  des = '';
  /** The place to which the task's button leads: a `HandlerType`, its parameter and a `WeakGuideId`. */
  funID = new Int16();
  clientStr = new Int16();
  weekGuild = new Int16();
  awardList = [new PropBaseMsgVo()];
}

export class GodHeroOrderAwardCfgMsgVo extends BaseMsg {
  id = new Int16();
  needNum = 0;
  desc = '';
  awardList = [new PropBaseMsgVo()];
  seniorAwardList = [new PropBaseMsgVo()];
}

export class GodHeroOrderAwardStatusMsgVo extends BaseMsg {
  awardId = new Int16();
  /** 1 if only the free reward was claimed, any other number if both were. Levels without a claim aren't listed. */
  state = new Int8();
}

export class GodHeroOrderTaskMsgVo extends BaseMsg {
  taskId = new Int16();
  count = 0;
  targetCount = 0;
  /** A `ClaimState`. */
  state = new Int8();
}

export class M_GOD_HERO_ORDER_CFG extends BaseMsg {
  static readonly MSG = 24680;
  dailyTaskList = [new GodHeroOrderTaskCfgMsgVo()];
  orderTaskList = [new GodHeroOrderTaskCfgMsgVo()];
  awardList = [new GodHeroOrderAwardCfgMsgVo()];
  /** The awards that the advanced pass gives in addition. */
  payAwardList = [new PropBaseMsgVo()];
  /** The `id` or the `innerId` of the good that sells the advanced pass. */
  payItemId = '';
  expItemId = 0;
}

export class M_GOD_HERO_ORDER_INFO extends BaseMsg {
  static readonly MSG = 24681;
  awardStatusList = [new GodHeroOrderAwardStatusMsgVo()];
  dailyTaskList = [new GodHeroOrderTaskMsgVo()];
  orderTaskList = [new GodHeroOrderTaskMsgVo()];
  exp = 0;
  advanced = new Int8();
}

export class M_GOD_HERO_ORDER_TAKE_AWARD extends BaseMsg {
  static readonly MSG = 58000;
  awardId = new Int16();
  /** 1 if only the free reward was claimed, any other number if both were. */
  state = new Int8();
  propList = [new PropBaseMsgVo()];
}

export class M_GOD_HERO_ORDER_TASK_UPDATE extends BaseMsg {
  static readonly MSG = 58001;
  /** 0: daily tasks, 1: the tasks of the whole pass. */
  flag = new Int8();
  taskList = [new GodHeroOrderTaskMsgVo()];
}

export class M_GOD_HERO_ORDER_EXP_UPDATE extends BaseMsg {
  static readonly MSG = 58002;
  exp = 0;
}

export class M_GOD_HERO_ORDER_ADVANCED_UPDATE extends BaseMsg {
  static readonly MSG = 58003;
  advanced = new Int8();
}

export class M_GOD_HERO_ORDER_TASK_SUBMIT extends BaseMsg {
  static readonly MSG = 58004;
  propList = [new PropBaseMsgVo()];
}

export class C_GOD_HERO_ORDER_TAKE_AWARD extends SteadyCmd {
  static readonly CMD = 58000;
  awardId = new Int16();
}

export class C_GOD_HERO_ORDER_TASK_SUBMIT extends SteadyCmd {
  static readonly CMD = 58001;
  /** 0: a daily task, 1: a task of the whole pass. */
  flag = new Int8();
  taskId = new Int16();
}
