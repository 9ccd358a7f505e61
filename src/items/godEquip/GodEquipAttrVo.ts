import { AttVo } from '#hero/att/AttVo';
import type { GodEquipAttrMsgVo } from './messages';

/** A random attribute of a piece of god equipment. */
export class GodEquipAttrVo {
  /** Its place on the piece. */
  index = 0;
  /** 1: rebuilding keeps it. */
  lock = 0;
  attrData = new AttVo();

  setData({ index, lock, attrData }: GodEquipAttrMsgVo): void {
    this.index = index.value;
    this.lock = lock.value;
    this.attrData = new AttVo(attrData.type.value, attrData.value);
  }
}
