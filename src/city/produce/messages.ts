/*
 * Declares the requests and answers for production. The requests add no fields of their own and
 * share the numbers 25001 and 25003 with the answers, which carry lists of halls under different
 * field names.
 */
import { BaseMsg } from '#core/wire/BaseMsg';
import { Int16 } from '#core/wire/Int16';
import { SteadyCmd } from '#core/wire/SteadyCmd';

class ProduceAwardMsgVo extends BaseMsg {
  tid = 0;
  count = 0;
}

/** What can be harvested in one building. */
export class ProduceHallMsgVo extends BaseMsg {
  /**
   * This is a wrapper object, so readers take id.value, as ProduceManager does to find the hall.
   */
  id = new Int16();
  produceTime = 0;
  awardList = [new ProduceAwardMsgVo()];
}

export class C_PRODUCE_HALL_PANEL extends SteadyCmd {
  static readonly CMD = 25001;
}

/** Harvests all buildings. */
export class C_PRODUCE_RES_DRAW extends SteadyCmd {
  static readonly CMD = 25003;
}

export class M_PRODUCE_HALL_PANEL extends BaseMsg {
  static readonly MSG = 25001;
  allArr = [new ProduceHallMsgVo()];
}

export class M_PRODUCE_HALL_UPDATE extends BaseMsg {
  static readonly MSG = 25003;
  someArr = [new ProduceHallMsgVo()];
}
