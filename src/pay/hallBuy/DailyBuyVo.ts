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
    this.goodIndex = record.goodIndex.value;
    this.goodId = record.goodId;
    this.goodNum = record.goodNum.value;
    this.payType = record.payType.value;
    this.orignPrice = record.orignPrice;
    this.discountPrice = record.discountPrice;
    this.discount = record.discount.value;
    this.vipLevel = record.vipLevel.value;
    this.buytimes = record.buytimes.value;
    return this;
  }
}
