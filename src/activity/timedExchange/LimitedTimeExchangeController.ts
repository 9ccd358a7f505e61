/*
 * Links the limited-time exchange's windows and server messages. Events on the bus open the shop
 * or its purchase window, or send a purchase; what the server reports goes to the manager. Buying
 * changes nothing on the client by itself: the number bought is updated when the server's answer
 * arrives.
 */
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { LimitedTimeExchangeManager } from './LimitedTimeExchangeManager';
import { C_LIMITED_TIME_EXCHANGE_BUY, M_LIMITED_TIME_EXCHANGE, M_LIMITED_TIME_EXCHANGE_BUY_RUTERN } from './messages';

const manager = () => LimitedTimeExchangeManager.getInstance();

export class LimitedTimeExchangeController extends Controller {
  override listNotification(): void {
    this.addEventListener(EventName.OPEN_LIMITED_TIME_SHOP_VIEW, () =>
      PopPanelManager.creatPanel('operateactivity.LimitedTimeShopView', true),
    );
    // The good's data is handed over once the window exists. If `creatPanel` gives none, the call
    // is skipped.
    this.addEventListener(EventName.OPEN_LIMITED_TIME_SHOP_BUY_VIEW, ({ data }) =>
      PopPanelManager.creatPanel('operateactivity.LimitedTimePropShopBuyView', true)?.setBasicData(data),
    );
    this.addEventListener(EventName.BUY_LIMITED_TIME_SHOP, ({ data }) =>
      this.socket.request(C_LIMITED_TIME_EXCHANGE_BUY, data),
    );
  }

  override registerMsgHandler(): void {
    this.socket.addMsgListener(M_LIMITED_TIME_EXCHANGE, (message) => manager().initLimitedTimeExchangeInfo(message));
    this.socket.addMsgListener(M_LIMITED_TIME_EXCHANGE_BUY_RUTERN, (message) =>
      manager().LimitedTimeExchangeBuyReturn(message),
    );
  }
}
