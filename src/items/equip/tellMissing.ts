/*
 * Reports one missing cost: copper by its amount alone, anything else together with its name
 * looked up by id.
 */
import { MoneyId } from '#core/money/MoneyId';
import { MoneyUtil } from '#core/money/MoneyUtil';
import type { Cost } from '#ui/cost/price';
import { tellCopperShortage, tellShortage } from '../shortage/tellShortage';

export function tellMissing(lack: Cost): void {
  if (lack.tid === MoneyId.COPPER_COIN) tellCopperShortage(lack.count);
  else tellShortage(lack, { name: MoneyUtil.getMoneyNameById(lack.tid) });
}
