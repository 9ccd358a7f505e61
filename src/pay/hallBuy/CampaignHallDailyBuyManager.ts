import { Manager } from '#core/state/Manager';
import { DailyBuyVo } from './DailyBuyVo';
import type { M_ACTIVITY_DAILY_BUY } from './messages';

export class CampaignHallDailyBuyManager extends Manager {
  /**
   * Dispatched by this manager when the goods have changed. The event with the same name on the bus is something else:
   * it buys a good.
   */
  static readonly BUY_GOOD: string = 'BUY_GOOD';

  private goods: readonly DailyBuyVo[] = [];

  parseCfgMsg({ cfg }: M_ACTIVITY_DAILY_BUY): void {
    this.goods = cfg.map((record) => new DailyBuyVo().setData(record));
    this.dispatchEventWith(CampaignHallDailyBuyManager.BUY_GOOD);
  }

  getseCfgMsg(): readonly DailyBuyVo[] {
    return this.goods;
  }
}
