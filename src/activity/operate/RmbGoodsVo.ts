import { fillFrom } from '#core/wire/values';
import type { PropBaseMsgVo } from '#items/prop/messages';
import type { RmbGoodsSocketVo } from './messages';

/** A pack that is sold for money on an activity's page. */
export class RmbGoodsVo {
  readonly index: number = 0;
  /** The id of the good in the recharge list that buys this pack. */
  readonly itemId: string = '';
  readonly price: number = 0;
  readonly originPrice: number = 0;
  readonly buyLimit: number = 0;
  readonly rewardList: readonly PropBaseMsgVo[];
  buyTimes = 0;

  constructor(record: RmbGoodsSocketVo) {
    fillFrom(this, record);
    this.rewardList = record.rewardList;
  }
}
