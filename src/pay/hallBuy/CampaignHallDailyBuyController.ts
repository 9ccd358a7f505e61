/*
 * Carries a purchase from the bus to the server, and the server's list of goods to the manager.
 */
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { CampaignHallDailyBuyManager } from './CampaignHallDailyBuyManager';
import { C_ACTIVITY_DAILY_BUY, M_ACTIVITY_DAILY_BUY } from './messages';

export class CampaignHallDailyBuyController extends Controller {
  override listNotification(): void {
    this.addEventListener(EventName.BUY_GOOD, ({ data }) =>
      this.socket.request(C_ACTIVITY_DAILY_BUY, { goodIndex: data }),
    );
  }

  override registerMsgHandler(): void {
    const goods = CampaignHallDailyBuyManager.getInstance();
    // `parseCfgMsg` is passed unbound and uses `this`, so the manager goes along with it.
    this.socket.addMsgListener(M_ACTIVITY_DAILY_BUY, goods.parseCfgMsg, goods);
  }
}
