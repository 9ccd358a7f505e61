import type { RechargeInfoMsgVo } from './messages';

/** Something that is sold for money. */
export class RechargeInfoVo {
  tag = '';
  itemTag = '';
  /** One of `rechargeType`. */
  itemType = '';
  /** The product, as the order service and the platform know it. */
  id = '';
  /** The offer, as its feature knows it. */
  innerId = '';
  name = '';
  iconId = '';
  goldCount = 0;
  /** The gold that the first purchase adds. */
  firstGive = 0;
  everyGive = 0;
  /** What is ordered and paid. */
  price = 0;
  isFirstRecharge = 0;
  /** What is shown, in hundredths. */
  otherPrice = '';
  isDisplay = '';

  setData(record: RechargeInfoMsgVo): void {
    Object.assign(this, record, { isFirstRecharge: record.isFirstRecharge.value });
  }
}
