import { BaseMsg } from '#core/wire/BaseMsg';
import { Int8 } from '#core/wire/Int8';
import { Int16 } from '#core/wire/Int16';
import { AttMsgVo } from '#hero/att/messages';

/** A random attribute of a piece of god equipment. */
export class GodEquipAttrMsgVo extends BaseMsg {
  index = new Int8();
  /** 1 if rebuilding keeps this attribute. */
  lock = new Int8();
  attrData = new AttMsgVo();
}

/** A piece that the player has won. */
export class GodEquipAwardMsgVo extends BaseMsg {
  tid = 0;
  count = 0;
  quality = new Int8();
  arrtList = [new AttMsgVo()];
  fight = 0;
}

/** A suit, and the number of its pieces that a hero wears. */
export class GodEquipSuitInfoMsgVo extends BaseMsg {
  suitId = new Int16();
  star = new Int8();
  count = new Int8();
}
