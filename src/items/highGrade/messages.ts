import { BaseCmd } from '#core/wire/BaseCmd';
import { BaseMsg } from '#core/wire/BaseMsg';
import { Int8 } from '#core/wire/Int8';

export class C_HIGH_GRADE_EQUIP_UPGRADE extends BaseCmd {
  static readonly CMD = 40500;
  heroId = 0;
  equipId = 0;
  /** How many levels to raise. The server raises fewer at the highest level, or if the player can't pay for all. */
  times = new Int8();
}

/** The server sends the hero's record, which has the new level, before this message. */
export class M_HIGH_GRADE_EQUIP_UPGRADE extends BaseMsg {
  static readonly MSG = 40501;
  heroId = 0;
  equipId = 0;
}

export class C_HIGH_GRADE_EQUIP_UPSTAR extends BaseCmd {
  static readonly CMD = 40502;
  heroId = 0;
  equipId = 0;
}

/** The server sends the hero's record, which has the new star step, before this message. */
export class M_HIGH_GRADE_EQUIP_UPSTAR extends BaseMsg {
  static readonly MSG = 40503;
  heroId = 0;
  equipId = 0;
}
