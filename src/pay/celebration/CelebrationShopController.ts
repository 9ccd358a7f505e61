/*
 * Hands the shop's three messages to its manager, which is passed along with each handler because
 * the handlers use `this`.
 */
import { Controller } from '#core/bus/Controller';
import { CelebrationShopManager } from './CelebrationShopManager';
import { M_CEREMONY_SHOP_CFG, M_CEREMONY_SHOP_INFO, M_CEREMONY_SHOP_MY_INFO } from './messages';

/**
 * Keeps no state of its own.
 */
export class CelebrationShopController extends Controller {
  override registerMsgHandler(): void {
    const shop = CelebrationShopManager.getInstance();
    this.socket.addMsgListener(M_CEREMONY_SHOP_CFG, shop.onShopStageConfHandler, shop);
    this.socket.addMsgListener(M_CEREMONY_SHOP_INFO, shop.onShopInfoHandler, shop);
    this.socket.addMsgListener(M_CEREMONY_SHOP_MY_INFO, shop.onShopMyInfoHandler, shop);
  }
}
