import { fillFrom } from '#core/wire/values';
import type { PropVo } from '#items/prop/PropVo';
import { sampleOf } from '#items/prop/propOf';
import type { DailyWelfareCfgMsgVo } from './messages';

const FOR_MONEY = 1;

/** A pack of the day. */
export class DailyWelfareCfgVo {
  id = 0;
  /** 1 for money, else a `MoneyType`. */
  priceType = 0;
  price = 0;
  limitBuyCount = 0;
  propArr: PropVo[] = [];

  setData(record: DailyWelfareCfgMsgVo): this {
    fillFrom(this, record);
    this.propArr = record.rewardArr.map(({ tId, count }) => sampleOf(tId, { count }));
    return this;
  }

  get isForMoney(): boolean {
    return this.priceType === FOR_MONEY;
  }
}

/** How a pack is presented. */
export class DailyWelfareDesVo {
  id = 0;
  name = '';
  /** The text is markup. */
  oldPrice = '';
  /** The number of the pack's picture. */
  picture = 0;
}
