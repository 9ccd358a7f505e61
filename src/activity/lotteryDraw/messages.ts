import { BaseCmd } from '#core/wire/BaseCmd';
import { BaseMsg } from '#core/wire/BaseMsg';
import { Int8 } from '#core/wire/Int8';
import { Int16 } from '#core/wire/Int16';
import { SteadyCmd } from '#core/wire/SteadyCmd';
import { PropBaseMsgVo } from '#items/prop/messages';

/** A slot of a wheel. */
export class TreasureRewardMsgVo extends BaseMsg {
  /** From 1, clockwise from the top. */
  index = new Int8();
  /** 2 if the prize has been won and can't be won again. */
  states = new Int8();
  award = new PropBaseMsgVo();
}

export class TreasureLogMsgVo extends BaseMsg {
  time = 0;
  tid = 0;
  num = 0;
  name = '';
}

export class M_ACT_TREASURE extends BaseMsg {
  static readonly MSG = 24124;
  /** How often each of the two wheels has been refreshed today. */
  ref_times1 = new Int16();
  ref_times2 = new Int16();
  /** When the server next replaces the prizes of both wheels. */
  time = 0;
  list1 = [new TreasureRewardMsgVo()];
  list2 = [new TreasureRewardMsgVo()];
}

export class C_ACT_TREASURE_DO extends BaseCmd {
  static readonly CMD = 56350;
  /** The wheel, 1 or 2. */
  type = new Int8();
  /** 1 for one turn, 2 for ten. */
  op_type = new Int8();
}

export class M_ACT_TREASURE_DO extends BaseMsg {
  static readonly MSG = 56350;
  /** The wheel, 1 or 2. */
  type = new Int8();
  list = [new PropBaseMsgVo()];
  /** The slots of the wheel after the turns. */
  storelist = [new TreasureRewardMsgVo()];
}

export class C_ACT_TREASURE_REFRESH extends BaseCmd {
  static readonly CMD = 56351;
  /** The wheel, 1 or 2. */
  type = new Int8();
}

export class M_ACT_TREASURE_REFRESH extends BaseMsg {
  static readonly MSG = 56351;
  /** The wheel, 1 or 2. */
  type = new Int8();
  ref_time = new Int16();
  list = [new TreasureRewardMsgVo()];
}

export class C_ACT_TREASURE_HISTORY extends SteadyCmd {
  static readonly CMD = 56352;
  /** The wheel, 1 or 2. */
  type = new Int8();
}

export class M_ACT_TREASURE_HISTORY extends BaseMsg {
  static readonly MSG = 56352;
  /** The wheel, 1 or 2. */
  type = new Int8();
  self = [new TreasureLogMsgVo()];
  server = [new TreasureLogMsgVo()];
}
