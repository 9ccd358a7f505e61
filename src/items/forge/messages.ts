import { BaseCmd } from '#core/wire/BaseCmd';
import { BaseMsg } from '#core/wire/BaseMsg';
import { Int8 } from '#core/wire/Int8';
import { Int16 } from '#core/wire/Int16';
import { SteadyCmd } from '#core/wire/SteadyCmd';
import { PropBaseMsgVo } from '../prop/messages';

/** Makes one product. */
export class C_COMPOUND extends BaseCmd {
  static readonly CMD = 40000;
  tid = 0;
}

export class M_COMPOUND extends BaseMsg {
  static readonly MSG = 40001;
  tid = 0;
}

/** Compounds the jewels of one colour as far as possible. */
export class C_STONE_ONEKEY_EXCHANGE extends BaseCmd {
  static readonly CMD = 40002;
  /** The `detailedtype` of the jewels in the table `compound`. */
  compositeType = new Int8();
}

export class M_STONE_ONEKEY_EXCHANGE extends BaseMsg {
  static readonly MSG = 40003;
  awardList = [new PropBaseMsgVo()];
}

export class C_EQUIP_COMPOSE extends BaseCmd {
  static readonly CMD = 40010;
  tid = 0;
  count = new Int16();
}

class ComposedMsgVo extends BaseMsg {
  tid = 0;
  count = new Int16();
}

export class M_EQUIP_COMPOSE extends BaseMsg {
  static readonly MSG = 40011;
  list = [new ComposedMsgVo()];
}

export class C_EQUIP_COMPOSE_ALL extends BaseCmd {
  static readonly CMD = 40012;
  /** The `type` of the pieces in the table `equipCompose`. */
  type = new Int8();
}

export class M_EQUIP_COMPOSE_ALL extends BaseMsg {
  static readonly MSG = 40013;
  list = [new PropBaseMsgVo()];
}

/** A treasure in the making. Both times are 0 once the player has collected it. */
export class TreasureCompoundingMsgVo extends BaseMsg {
  tid = 0;
  startTime = 0;
  endTime = 0;
}

export class C_TREASURE_COMPOUND extends BaseCmd {
  static readonly CMD = 40100;
  tid = 0;
  /** 1 if the recipe takes a treasure that the player wears. */
  isEquip = new Int8();
  /** 1 if the player pays gold to have the treasure at once. */
  isFinish = new Int8();
}

export class M_TREASURE_COMPOUND extends BaseMsg {
  static readonly MSG = 40101;
  compound = new TreasureCompoundingMsgVo();
}

export class C_TREASURE_COMPOUND_SPEED extends BaseCmd {
  static readonly CMD = 40102;
  tid = 0;
  /** The item that shortens the time; 0 for gold. */
  speedTid = 0;
  num = 0;
}

export class M_TREASURE_COMPOUND_SPEED extends BaseMsg {
  static readonly MSG = 40103;
  compound = new TreasureCompoundingMsgVo();
}

export class C_TREASURE_COMPOUND_GET extends SteadyCmd {
  static readonly CMD = 40104;
  tid = 0;
}

export class M_TREASURE_COMPOUND_GET extends BaseMsg {
  static readonly MSG = 40105;
  compound = new TreasureCompoundingMsgVo();
}

/** Merges materials or breaks them. `tid` is the higher material in both cases. */
export class C_TREASURE_COMPOUND_MATERIAL_EXCHANGE extends BaseCmd {
  static readonly CMD = 40106;
  tid = 0;
  /** One of `ExchangeType`. */
  type = new Int8();
  num = 0;
}

export class M_TREASURE_COMPOUND_MATERIAL_EXCHANGE extends BaseMsg {
  static readonly MSG = 40107;
  /** The same as in the command. */
  type = new Int8();
  tid = 0;
  num = new Int16();
}
