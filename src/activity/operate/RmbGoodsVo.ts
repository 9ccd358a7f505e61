import type { PropBaseMsgVo } from '#items/prop/messages';
import type { RmbGoodsSocketVo } from './messages';

/** A pack on a page of paid gifts. */
export class RmbGoodsVo {
  readonly index: number;
  /** The good of the recharge list that buys it. */
  readonly itemId: string;
  readonly price: number;
  readonly originPrice: number;
  readonly buyLimit: number;
  readonly rewardList: readonly PropBaseMsgVo[];
  buyTimes: number;

  constructor(record: RmbGoodsSocketVo) {
    this.index = record.index.value;
    this.itemId = record.itemId;
    this.price = record.price;
    this.originPrice = record.originPrice;
    this.buyLimit = record.buyLimit.value;
    this.buyTimes = record.buyTimes.value;
    this.rewardList = record.rewardList;
  }
}
