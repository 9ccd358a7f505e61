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
  /** Empty at the last level. */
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

/** Raises all that a hero wears as far as the player can pay. */
export class C_EQUIP_ONEKEY_STRENGTH extends BaseCmd {
  static readonly CMD = 40203;
  heroId = 0;
}

/** Answers both, after the hero's record. */
export class M_EQUIP_STRENGTH extends BaseMsg {
  static readonly MSG = 40204;
  heroId = 0;
  /** How many were gained; a try that fails is paid all the same. */
  levels = new Int16();
}

/** A jewel that was in the hole goes back into the bag. */
export class C_INLAY_JEWEL extends BaseCmd {
  static readonly CMD = 40300;
  heroId = 0;
  equipPropId = 0;
  hole = new Int16();
  jewelPropId = 0;
}

export class C_UNLOAD_JEWEL extends BaseCmd {
  static readonly CMD = 40301;
  heroId = 0;
  equipPropId = 0;
  hole = new Int16();
}
