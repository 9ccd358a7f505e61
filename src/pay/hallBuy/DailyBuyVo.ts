import { fillFrom } from '#core/wire/values';
import type { DailyBuyMsgVo } from './messages';

/** A good of the day, which is sold at a discount. */
export class DailyBuyVo {
  goodIndex = 0;
  goodId = 0;
  goodNum = 0;
  payType = 0;
  orignPrice = 0;
  discountPrice = 0;
  /** In thousandths of the full price. */
  discount = 0;
  vipLevel = 0;
  /** How often the good can still be bought. */
  buytimes = 0;

  setData(record: DailyBuyMsgVo): this {
    fillFrom(this, record);
    return this;
  }
}
