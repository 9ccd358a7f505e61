import { BaseMsg } from '#core/wire/BaseMsg';
import { Int8 } from '#core/wire/Int8';
import { SteadyCmd } from '#core/wire/SteadyCmd';

/** The `type` of the talent that makes meals larger. */
export const FOOD_TALENT = 50;

export class M_FOOD_ACT extends BaseMsg {
  static readonly MSG = 24131;
  /** 1 once the meal has been eaten. */
  isAward1 = new Int8();
  isAward2 = new Int8();
  isAward3 = new Int8();
  nextTime = 0;
  lastTime = 0;
}

export class C_FOOD_DO extends SteadyCmd {
  static readonly CMD = 44450;
  foodId = new Int8();
}

export class M_FOOD_DO extends BaseMsg {
  static readonly MSG = 44450;
  foodId = new Int8();
  /** 1 once the meal has been eaten. */
  is_award = new Int8();
}
