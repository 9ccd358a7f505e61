import { BaseCmd } from '#core/wire/BaseCmd';
import { BaseMsg } from '#core/wire/BaseMsg';
import { Int16 } from '#core/wire/Int16';
import { TreasureCompoundingMsgVo } from '../forge/messages';
import { PropMsgVo } from '../prop/messages';

class EquippedTreasureMsgVo extends BaseMsg {
  cellId = new Int16();
  itemInfo = new PropMsgVo();
}

/** The server sends this after the login. Cells that aren't in the list are empty. */
export class M_EQUIPPED_TREASURE_LIST extends BaseMsg {
  static readonly MSG = 49400;
  treasureList = [new EquippedTreasureMsgVo()];
  compoundList = [new TreasureCompoundingMsgVo()];
}

export class C_EQUIP_TREASURE extends BaseCmd {
  static readonly CMD = 49401;
  cellId = new Int16();
  /** The id of the item, not its template. */
  id = 0;
}

export class M_EQUIP_TREASURE extends EquippedTreasureMsgVo {
  static readonly MSG = 49402;
}

export class C_UNDRESS_TREASURE extends BaseCmd {
  static readonly CMD = 49403;
  cellId = new Int16();
}

export class M_UNDRESS_TREASURE extends BaseMsg {
  static readonly MSG = 49404;
  cellId = new Int16();
}
