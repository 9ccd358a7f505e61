import { BaseCmd } from '#core/wire/BaseCmd';
import { BaseMsg } from '#core/wire/BaseMsg';
import { Int8 } from '#core/wire/Int8';
import { Int16 } from '#core/wire/Int16';
import { SteadyCmd } from '#core/wire/SteadyCmd';
import { PropBaseMsgVo } from '#items/prop/messages';

/** Ids of system parameters. */
export const TimedSummonParam = { TICKET: 633, GOLD_FOR_ONE: 634, GOLD_FOR_EACH_OF_TEN: 635, GOLD_LIMIT: 870 } as const;

/** The states of a stage's reward. */
export const LIMITED_TIME_SUMMON_TYPE = { NOT_GET: 0, CAN_GET: 1, GOT: 2 } as const;

export class LimitedTimeSummonStageRewardSocketVo extends BaseMsg {
  id = new Int8();
  /** How many summons the stage takes. */
  condition = new Int16();
  /** 0: not reached, 1: can be claimed, 2: claimed. */
  status = new Int8();
  rewardList = [new PropBaseMsgVo()];
}

export class LimitedTimeSummonWisdomHeroSocketVo extends BaseMsg {
  heroid = new Int16();
}

export class LimitedTimeSummonWisdomItemSocketVo extends BaseMsg {
  heroid = new Int16();
  rewardList = [new PropBaseMsgVo()];
}

export class M_LIMITED_TIME_SUMMON_INFO extends BaseMsg {
  static readonly MSG = 24200;
  /** The heroes who can be chosen as favourite. */
  heroList = [new Int16()];
  /** The favourite. */
  heroId = new Int16();
  /** How many summons the player has made. */
  times = new Int16();
  stageInfoList = [new LimitedTimeSummonStageRewardSocketVo()];
  /** After this many more summons, the player is sure to get the favourite. */
  remainTimes = new Int16();
  /** When the next free summon is available. */
  freeTime = 0;
  /** The `pool` in the table `limitedTimeSummonRate`. */
  poolId = new Int16();
  /** How many tickets can still be replaced by gold. */
  leftTimes = 0;
}

export class C_LIMITED_TIME_SUMMON_HERO extends BaseCmd {
  static readonly CMD = 56100;
  /** 1 or 10. */
  times = new Int8();
}

export class M_LMITED_TIME_SUMMON_HERO_RETURN extends BaseMsg {
  static readonly MSG = 24204;
  widsomHeroList = [new LimitedTimeSummonWisdomHeroSocketVo()];
  /** The heroes whom the player already had, and the items that he gets in their place. */
  widsomItemList = [new LimitedTimeSummonWisdomItemSocketVo()];
  rewardList = [new PropBaseMsgVo()];
  times = new Int16();
  /** Only the stages that have changed. */
  stageInfoList = [new LimitedTimeSummonStageRewardSocketVo()];
  remainTimes = new Int16();
  freeTime = 0;
  leftTimes = 0;
}

export class C_LIMITED_TIME_CHOOSE_SUMMON_HERO extends BaseCmd {
  static readonly CMD = 56101;
  heroId = new Int16();
}

export class M_LIMITED_TIME_CHOOSE_SUMMON_HERO_RETURN extends BaseMsg {
  static readonly MSG = 56101;
  heroId = new Int16();
}

export class C_LIMITED_TIME_SUMMON_GET_STAGE_REWARD extends SteadyCmd {
  static readonly CMD = 56102;
  id = new Int8();
}

export class M_LIMITED_TIME_SUMMON_GET_STAGE_RETURN extends BaseMsg {
  static readonly MSG = 56102;
  id = new Int8();
  /** 0: not reached, 1: can be claimed, 2: claimed. */
  status = new Int8();
}
