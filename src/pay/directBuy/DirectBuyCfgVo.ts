import { fillFrom } from '#core/wire/values';
import type { PropVo } from '#items/prop/PropVo';
import { awardOf } from '#items/prop/propOf';
import type { DirectBuyCfgMsgVo } from './messages';

/** A pack that is sold for a currency of the game. */
export class DirectBuyCfgVo {
  index = 0;
  payType = 0;
  lastPrice = 0;
  nowPrice = 0;
  discount = 0;
  limitBuyCount = 0;
  propList: PropVo[] = [];

  setData(record: DirectBuyCfgMsgVo): this {
    fillFrom(this, record);
    this.propList = record.propList.map(awardOf);
    return this;
  }
}
