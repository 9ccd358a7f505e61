import { BaseCmd } from '#core/wire/BaseCmd';
import { BaseMsg } from '#core/wire/BaseMsg';
import { Int16 } from '#core/wire/Int16';
import { SteadyCmd } from '#core/wire/SteadyCmd';
import { AttMsgVo } from '#hero/att/messages';
import { PropRewardMsgVo } from '../prop/messages';

/** What the next level of a piece costs and gives. */
export class EquipStrengthMsgVo extends BaseMsg {
  propId = 0;
  costItems = [new PropRewardMsgVo()];
  /** In hundredths of a percent. */
  rate = 0;
  curProperty = [new AttMsgVo()];
  /** The attributes after the next level; empty at the last one. */
  nextProerty = [new AttMsgVo()];

  getPercentRate(): number {
    return Math.floor(this.rate / 100);
  }
}

export class C_EQUIP_STRENGTH_INFO extends SteadyCmd {
  static readonly CMD = 40200;
  heroId = 0;
  propId = 0;
}

export class M_EQUIP_STRENGTH_INFO extends BaseMsg {
  static readonly MSG = 40201;
  info = new EquipStrengthMsgVo();
}

export class C_EQUIP_STRENGTH extends BaseCmd {
  static readonly CMD = 40202;
  heroId = 0;
  propId = 0;
}

/** Strengthens all pieces of a hero as far as the player can pay. */
export class C_EQUIP_ONEKEY_STRENGTH extends BaseCmd {
  static readonly CMD = 40203;
  heroId = 0;
}

/**
 * Answers `C_EQUIP_STRENGTH` and `C_EQUIP_ONEKEY_STRENGTH`. The server sends the hero's new record before this message.
 */
export class M_EQUIP_STRENGTH extends BaseMsg {
  static readonly MSG = 40204;
  heroId = 0;
  /** The number of gained levels. A failed try costs as much, and gains none. */
  levels = new Int16();
}

/** Puts a jewel into a hole. The jewel that was there returns to the bag. */
export class C_INLAY_JEWEL extends BaseCmd {
  static readonly CMD = 40300;
  heroId = 0;
  equipPropId = 0;
  hole = new Int16();
  jewelPropId = 0;
}

export class C_UNLOAD_JEWEL extends SteadyCmd {
  static readonly CMD = 40301;
  heroId = 0;
  equipPropId = 0;
  hole = new Int16();
}
