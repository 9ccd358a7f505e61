import { MoneyUtil } from '#core/money/MoneyUtil';
import { single } from '#engine/base/single';
import { EquipSystemManager } from '../equip/EquipSystemManager';
import type { PropConfigVo } from '../prop/PropConfigVo';
import type { PropVo } from '../prop/PropVo';
import { awardOf } from '../prop/propOf';

/** Works out what the player gets for selling items. */
export class SalesManager {
  static getInstance(): SalesManager {
    return single(SalesManager);
  }

  /** What the player gets for selling `count` items of a template: a currency first, then other items. */
  getMaterialsOfSales(
    { tid, sellType, sellprice, sellTid, sellNum }: PropConfigVo,
    count: number,
    fuseLv = 0,
  ): PropVo[] {
    const returns = [
      { tid: MoneyUtil.changeTypeToId(sellType), count: sellprice * count },
      { tid: sellTid, count: sellNum * count },
    ];
    for (const refund of EquipSystemManager.getInstance().getFuseRefund(tid, fuseLv)) {
      const same = returns.find((given) => given.tid === refund.tid);
      if (same) same.count += refund.count;
      else returns.push({ ...refund });
    }
    return returns.filter(({ tid, count }) => tid > 0 && count > 0).map(awardOf);
  }
}
