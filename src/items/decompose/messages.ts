import { BaseCmd } from '#core/wire/BaseCmd';
import { BaseMsg } from '#core/wire/BaseMsg';
import { Int16 } from '#core/wire/Int16';
import { SteadyCmd } from '#core/wire/SteadyCmd';
import { PropBaseMsgVo } from '../prop/messages';

export class C_EQUIP_REBITTH_PRIVIEW extends SteadyCmd {
  static readonly CMD = 40600;
  itemId = 0;
}

/** This message doesn't name its piece. Previews come in the order of their requests. */
export class M_EQUIP_REBITTH_PRIVIEW_RETURN extends BaseMsg {
  static readonly MSG = 40601;
  /** The price in gold. */
  cost = new Int16();
  awardList = [new PropBaseMsgVo()];
}

export class C_EQUIP_REBIRTH extends BaseCmd {
  static readonly CMD = 40602;
  itemId = 0;
}

export class M_EQUIP_REBIRTH_RETRUN extends BaseMsg {
  static readonly MSG = 40603;
  awardList = [new PropBaseMsgVo()];
}
