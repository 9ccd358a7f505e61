import { BaseMsg } from '#core/wire/BaseMsg';
import { Int8 } from '#core/wire/Int8';
import { Int16 } from '#core/wire/Int16';
import { SteadyCmd } from '#core/wire/SteadyCmd';

/** `COMPLETED` means that the last award of the series has been claimed. */
export const AchievementState = { IN_PROGRESS: 0, REACHED: 1, COMPLETED: 2 } as const;

/** The player's progress in a series. */
export class AchievementMsgVo extends BaseMsg {
  /** The series, which is the `type` in the table `achievement`. */
  type = new Int16();
  /** The achievement's place in the series. */
  id = new Int16();
  currentProgress = 0;
  totalProgress = 0;
  /** 0: in progress, 1: reached, 2: the last award of the series has been claimed. */
  state = new Int8();
}

export class C_ACHIEVEMENT extends SteadyCmd {
  static readonly CMD = 43301;
}

export class M_ACHIEVEMENT extends BaseMsg {
  static readonly MSG = 43301;
  achievementList = [new AchievementMsgVo()];
}

export class M_ACHIEVEMENT_UPDATE extends AchievementMsgVo {
  static readonly MSG = 18002;
}

export class C_ACHIEVEMENT_TAKE_AWARD extends SteadyCmd {
  static readonly CMD = 43302;
  /** The series. */
  type = new Int16();
}
