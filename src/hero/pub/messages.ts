import { BaseCmd } from '#core/wire/BaseCmd';
import { BaseMsg } from '#core/wire/BaseMsg';
import { Int8 } from '#core/wire/Int8';
import { SteadyCmd } from '#core/wire/SteadyCmd';

export class HeroPubHadMsgVo extends BaseMsg {
  heroId = 0;
  had = new Int8();
  /** The hero's debris (`heroStartTid`), and how much of it recruits him. */
  recruitNeed = 0;
  heroStartTid = 0;
  /** The currency for the debris, a `MoneyType`. */
  buyType = new Int8();
  buyCostCount = 0;
}

export class HeroPubInfoMsgVo extends BaseMsg {
  prestigeLevel = 0;
  currentPrestige = 0;
  maxPrestige = 0;
  heroList = [new HeroPubHadMsgVo()];
  /** The server's second at which the heroes change by themselves. */
  heroPubRefreshTime = 0;
}

/** Answers all four commands. */
export class M_TAVERN_PANEL extends BaseMsg {
  static readonly MSG = 37600;
  heroPubListInfo = new HeroPubInfoMsgVo();
}

export class C_TAVERN_PANEL extends SteadyCmd {
  static readonly CMD = 37600;
}

export class C_TAVERN_REFRESH extends BaseCmd {
  static readonly CMD = 37601;
}

export class C_TAVERN_RECRUIT extends BaseCmd {
  static readonly CMD = 37602;
  heroId = 0;
}

export class C_BUY_HERO_STAR extends BaseCmd {
  static readonly CMD = 37603;
  heroId = 0;
}
