import { ArrayUtls } from '#core/util/ArrayUtls';
import type { Attribute } from '#hero/att/AttVo';
import type { EquipJewelMsgVo } from './messages';
import type { PropConfigVo } from './PropConfigVo';
import { PropManager } from './PropManager';

/** A jewel hole of a piece of equipment. */
export class EquipJewelVo {
  /** The number of the hole, from 1. */
  hole = 0;
  /** The colour of the jewels that it takes, one of `JewelType`. */
  jewelType = 0;
  /** The template of the jewel; 0 in an empty hole, −1 in a locked one. */
  tempId = 0;
  unLockItemTid = 0;

  setData({ tempId }: EquipJewelMsgVo): void {
    this.tempId = tempId;
  }

  get isUnlock(): boolean {
    return this.tempId >= 0;
  }

  get propConfigVo(): PropConfigVo | null {
    return PropManager.getInstance().getPropConfigData(this.tempId);
  }

  /** The attributes of the jewel; null in a hole without one. */
  get propertys(): readonly Attribute[] | null {
    return this.tempId > 0 ? (PropManager.getInstance().getJewelPropConfigData(this.tempId)?.propertys ?? null) : null;
  }

  /** The jewel's value, by which jewels are compared. An empty hole has −1, so that every jewel is better. */
  get fight(): number {
    return this.propertys ? ArrayUtls.sum(this.propertys, ({ value }) => value) : -1;
  }
}
