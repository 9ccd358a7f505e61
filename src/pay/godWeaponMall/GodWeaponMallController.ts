/*
 * Routes the mall's two messages straight to its manager. The manager is also passed as the
 * listener's context, because its handlers use `this`.
 */
import { Controller } from '#core/bus/Controller';
import { GodWeaponMallManager } from './GodWeaponMallManager';
import { M_GOD_WEAPON_MALL_BUY, M_GOD_WEAPON_MALL_INFO } from './messages';

export class GodWeaponMallController extends Controller {
  override registerMsgHandler(): void {
    const mall = GodWeaponMallManager.getInstance();
    this.socket.addMsgListener(M_GOD_WEAPON_MALL_INFO, mall.onInfoMsgHandler, mall);
    this.socket.addMsgListener(M_GOD_WEAPON_MALL_BUY, mall.onBuyMsgHandler, mall);
  }
}
