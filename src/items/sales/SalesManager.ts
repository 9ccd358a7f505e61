import { MoneyUtil } from '#core/money/MoneyUtil';
import { single } from '#engine/base/single';
import type { PropConfigVo } from '../prop/PropConfigVo';
import { PropVo } from '../prop/PropVo';

/** What items are sold for. */
export class SalesManager {
  static getInstance(): SalesManager {
    return single(SalesManager);
  }

  /** What so many items of the template give: a currency first, then other items. */
  getMaterialsOfSales({ sellType, sellprice, sellTid, sellNum }: PropConfigVo, count: number): PropVo[] {
    const returns = [
      { tid: MoneyUtil.changeTypeToId(sellType), count: sellprice * count },
      { tid: sellTid, count: sellNum * count },
    ];
    return returns
      .filter(({ tid, count }) => tid > 0 && count > 0)
      .map((given) => {
        const prop = new PropVo();
        prop.parseRewardData(given);
        return prop;
      });
  }
}
