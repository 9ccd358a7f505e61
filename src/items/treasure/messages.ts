import { BaseMsg } from '#core/wire/BaseMsg';
import { Int16 } from '#core/wire/Int16';
import { TreasureCompoundingMsgVo } from '../forge/messages';
import { PropMsgVo } from '../prop/messages';

export class EquippedTreasureMsgVo extends BaseMsg {
  cellId = new Int16();
  itemInfo = new PropMsgVo();
}

/** Comes after the login. Cells that it doesn't name are empty. */
export class M_EQUIPPED_TREASURE_LIST extends BaseMsg {
  static readonly MSG = 49400;
  treasureList = [new EquippedTreasureMsgVo()];
  compoundList = [new TreasureCompoundingMsgVo()];
}
