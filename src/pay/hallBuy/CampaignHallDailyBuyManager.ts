import { Manager } from '#core/state/Manager';
import { DailyBuyVo } from './DailyBuyVo';
import type { M_ACTIVITY_DAILY_BUY } from './messages';

export class CampaignHallDailyBuyManager extends Manager {
  /** There are newer goods. It carries nothing, unlike the request of that name on the bus. */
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
