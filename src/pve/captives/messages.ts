import { BaseCmd } from '#core/wire/BaseCmd';
import { BaseMsg } from '#core/wire/BaseMsg';
import { Int8 } from '#core/wire/Int8';
import { Int16 } from '#core/wire/Int16';
import { SteadyCmd } from '#core/wire/SteadyCmd';

export class CityHeroStatusMsgVo extends BaseMsg {
  heroId = 0;
  /** One of `CityHeroStatus`. */
  heroStatus = new Int8();
  /** The chance of persuading the captive, in hundredths of a percent. */
  success = new Int16();
  releaseCount = new Int8();
  /** 0 for no limit. */
  maxReleaseCount = new Int8();
}

export class C_DUP_CAPTURES_LIST extends SteadyCmd {
  static readonly CMD = 38400;
}

export class M_DUP_CAPTURES_LIST extends BaseMsg {
  static readonly MSG = 38400;
  list = [new CityHeroStatusMsgVo()];
}

/** Sends the player's decision about a captive. The server answers with `M_CAPTURES_UPDATE`. */
export class C_CAPTURES_SUBMIT extends BaseCmd {
  static readonly CMD = 13024;
  heroId = 0;
  /** The decision, a `CityHeroStatus`. */
  heroStatus = new Int8();
  /** The item that pays for a second attempt. */
  secondId = 0;
  /** The id of the wine. */
  chanceId = 0;
  chanceCount = new Int16();
}

export class M_CAPTURES_UPDATE extends BaseMsg {
  static readonly MSG = 38401;
  cityHeroStatusVo = new CityHeroStatusMsgVo();
}
