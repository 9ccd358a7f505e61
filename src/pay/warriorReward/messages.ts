import { BaseCmd } from '#core/wire/BaseCmd';
import { BaseMsg } from '#core/wire/BaseMsg';
import { Int8 } from '#core/wire/Int8';
import { Int16 } from '#core/wire/Int16';
import { SteadyCmd } from '#core/wire/SteadyCmd';

export const WARRIORS_REWARRD_FLAG = { DAILY_TASK: 0, WEEKLY_TASK: 1 } as const;
export const WARRIORS_REWARRD_BTN_STATE = { CANNOTGET: 0, CANGET: 1, GOTNORMAL: 2, GOTADVACED: 3 } as const;

export class WarriorsRewardStatusSocketVo extends BaseMsg {
  rewardId = 0;
  /** A `WARRIORS_REWARRD_BTN_STATE`. */
  state = new Int8();
}

export class WarriorsRewardTaskSocketVo extends BaseMsg {
  taskId = 0;
  count = 0;
  targetCount = 0;
  /** A `ClaimState`. */
  state = new Int8();
}

export class M_WARRIORS_INFO extends BaseMsg {
  static readonly MSG = 23090;
  /** Lists every level of the cycle. */
  warriorsRewardStatusList = [new WarriorsRewardStatusSocketVo()];
  warriorsDailyTaskList = [new WarriorsRewardTaskSocketVo()];
  warriorsWeeklyTaskList = [new WarriorsRewardTaskSocketVo()];
  meritorious = 0;
  /** When the daily and the weekly tasks are renewed, in the server's seconds. */
  resetTime = 0;
  weeklyTaskResetTime = 0;
  advanced = new Int8();
  extraRewardId = 0;
}

export class M_WARRIORS_TAKE_REWARD extends BaseMsg {
  static readonly MSG = 58100;
  rewardId = 0;
  /** 0: not reached, 1: can be claimed, 2: the free reward was claimed, 3: both were. */
  state = new Int8();
}

export class M_WARRIORS_REWARD_STATUS extends BaseMsg {
  static readonly MSG = 58101;
  warriorsRewardStatusList = [new WarriorsRewardStatusSocketVo()];
}

export class M_WARRIORS_TASK_UPDATE extends BaseMsg {
  static readonly MSG = 58102;
  /** 0: daily tasks, 1: weekly tasks. */
  flag = new Int8();
  warriorsTaskList = [new WarriorsRewardTaskSocketVo()];
}

export class M_WARRIORS_MERITORIOUS extends BaseMsg {
  static readonly MSG = 58103;
  meritorious = 0;
}

export class C_WARRIORS_TAKE_REWARD extends SteadyCmd {
  static readonly CMD = 58100;
  rewardId = 0;
}

export class C_WARRIORS_TASK_SUBMIT extends SteadyCmd {
  static readonly CMD = 58101;
  /** 0: a daily task, 1: a weekly task. */
  flag = new Int8();
  taskId = 0;
}

export class C_WARRIORS_BUY_LEVEL extends BaseCmd {
  static readonly CMD = 58102;
  count = new Int16();
}
