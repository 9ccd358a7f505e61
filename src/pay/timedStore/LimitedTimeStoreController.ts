/*
 * Routes the store's two server messages straight to `LimitedTimeStoreManager`.
 */
import { Controller } from '#core/bus/Controller';
import { LimitedTimeStoreManager } from './LimitedTimeStoreManager';
import { M_LIMITED_TIME_STORE_BUY, M_LIMITED_TIME_STORE_INFO } from './messages';

export class LimitedTimeStoreController extends Controller {
  override registerMsgHandler(): void {
    const store = LimitedTimeStoreManager.getInstance();
    // The methods are handed over unbound, so the manager goes along as their `this`.
    this.socket.addMsgListener(M_LIMITED_TIME_STORE_INFO, store.initLimitedTimeStoreInfo, store);
    this.socket.addMsgListener(M_LIMITED_TIME_STORE_BUY, store.limitedTimeStoreboughtGoodsReturn, store);
  }
}
