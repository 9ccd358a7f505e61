import { fillFrom } from '#core/wire/values';
import type { DailyBuyMsgVo } from './messages';

/** A discounted good of the day. */
export class DailyBuyVo {
  goodIndex = 0;
  goodId = 0;
  goodNum = 0;
  payType = 0;
  orignPrice = 0;
  discountPrice = 0;
  /** In thousandths. */
  discount = 0;
  vipLevel = 0;
  /** How often it can still be bought. */
  buytimes = 0;

  setData(record: DailyBuyMsgVo): this {
    fillFrom(this, record);
    return this;
  }
}
