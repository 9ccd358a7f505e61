import { EventDispatcher } from '#engine/events/EventDispatcher';
import type { RoyalStoreMsgVo } from './messages';

export class RoyalStoreVo extends EventDispatcher {
  static readonly STORE_ITEM_UPDATE = 'STORE_ITEM_UPDATE';

  /** The number that a purchase sends to say which goods are bought. */
  index = 0;
  tid = 0;
  /** The price in treasure chips. */
  price = 0;
  leftCount = 0;

  setData({ index, tid, price, leftCount }: RoyalStoreMsgVo): this {
    Object.assign(this, { index, tid, price, leftCount });
    this.dispatchEventWith(RoyalStoreVo.STORE_ITEM_UPDATE);
    return this;
  }
}
