import { BaseMsg } from '#core/wire/BaseMsg';
import { Int8 } from '#core/wire/Int8';
import { Int16 } from '#core/wire/Int16';

class LimitAwardVo extends BaseMsg {
  tid = 0;
  count = 0;
}

export class HeroLimitedGiftVo extends BaseMsg {
  startTime = 0;
  endTime = 0;
  heroQuality = new Int8();
  /** The `innerId` of the good that buys the gift. */
  itemId = '';
  maxCount = 0;
  count = 0;
  propList = [new LimitAwardVo()];
  name = '';
}

/** Also used for the gifts of the main city. `level` is then the city's level. */
export class LevelLimitedGiftVo extends BaseMsg {
  startTime = 0;
  endTime = 0;
  level = new Int16();
  /** The `innerId` of the good that buys the gift. */
  itemId = '';
  maxCount = 0;
  count = 0;
  propList = [new LimitAwardVo()];
  name = '';
}

/** Lists all gifts, including those that haven't begun. */
export class M_LIMITED_GIFT_INFO extends BaseMsg {
  static readonly MSG: number = 55000;
  levelLimitList = [new LevelLimitedGiftVo()];
  heroLimitList = [new HeroLimitedGiftVo()];
  mainCityLimitList = [new LevelLimitedGiftVo()];
}

/** Lists only the gifts that have begun or were bought. */
export class M_LIMITED_GIFT_UPDATE extends M_LIMITED_GIFT_INFO {
  static override readonly MSG = 55001;
}
