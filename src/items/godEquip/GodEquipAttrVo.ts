import { AttVo } from '#hero/att/AttVo';
import type { GodEquipAttrMsgVo } from './messages';

/** A random attribute of a piece of god equipment. */
export class GodEquipAttrVo {
  /** The number of the attribute on its piece. */
  index = 0;
  /** 1 if rebuilding keeps this attribute. */
  lock = 0;
  attrData = new AttVo();

  setData({ index, lock, attrData }: GodEquipAttrMsgVo): void {
    this.index = index.value;
    this.lock = lock.value;
    this.attrData = new AttVo(attrData.type.value, attrData.value);
  }
}
