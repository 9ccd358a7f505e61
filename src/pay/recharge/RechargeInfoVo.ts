import type { RechargeInfoMsgVo } from './messages';

/** A good that is sold for money. */
export class RechargeInfoVo {
  tag = '';
  itemTag = '';
  /** One of `rechargeType`. */
  itemType = '';
  /** Identifies the good for the order service and the platform. */
  id = '';
  /** Identifies the good for the feature that sells it. */
  innerId = '';
  name = '';
  iconId = '';
  goldCount = 0;
  /** The additional gold for the first purchase. */
  firstGive = 0;
  everyGive = 0;
  /** The price that is ordered and paid. */
  price = 0;
  isFirstRecharge = 0;
  /** The price that is shown, in hundredths. */
  otherPrice = '';
  isDisplay = '';

  setData(record: RechargeInfoMsgVo): void {
    Object.assign(this, record, { isFirstRecharge: record.isFirstRecharge.value });
  }
}
