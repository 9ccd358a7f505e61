/*
 * Links the market's data in RandomShopManager with the server and the window. Goods that arrive
 * go to the manager, which tells the views; orders leave through the send methods. A refresh is
 * over when the next M_RANDOM_SHOP_INFO arrives, so the message that brings the new goods is also
 * its answer.
 */
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { SystemIconID } from '#core/const/SystemIconID';
import { attempt } from '#core/wire/Attempt';
import { mayUse } from '#guide/functionOpen/mayUse';
import { RoleManager } from '#player/role/RoleManager';
import { SelfPlayerVo } from '#player/role/SelfPlayerVo';
import { GetRewardTipsPanel } from '#ui/reward/GetRewardTipsPanel';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import {
  C_RANDOM_SHOP_BUY,
  C_RANDOM_SHOP_INFO,
  C_RANDOM_SHOP_REFRESH,
  M_RANDOM_SHOP_BUY,
  M_RANDOM_SHOP_INFO,
} from './messages';
import { RandomShopManager } from './RandomShopManager';

const market = () => RandomShopManager.getInstance();

export class RandomShopController extends Controller {
  override listNotification(): void {
    this.addEventListener(EventName.OPEN_RANDOM_SHOP_PANEL, this.openPanel, this);
    this.addEventListener(EventName.CLOSE_RANDOM_SHOP_PANEL, () =>
      PopPanelManager.closePanel('randomShop.RandomShopPanel'),
    );
  }

  override registerMsgHandler(): void {
    this.socket.addMsgListener(M_RANDOM_SHOP_INFO, (message) => market().updateInfo(message));
    this.socket.addMsgListener(M_RANDOM_SHOP_BUY, ({ state, awardList }) => {
      // A refused order, or one without awards, shows no reward window.
      if (state.value === 0 && awardList.length) GetRewardTipsPanel.show(awardList);
    });
  }

  /**
   * A change of money can make a good affordable or too dear, so the red dot is checked again each
   * time.
   */
  override gameStartCallBack(): void {
    // Each login creates a new `selfPlayerVo`, so the listener is added here.
    RoleManager.selfPlayerVo.addEventListener(SelfPlayerVo.MONEY_UPDATE, market().checkBubble, market());
  }

  /**
   * The check comes first, so while the market may not be used, no window opens and the red dot
   * isn't marked as seen.
   */
  openPanel(): void {
    if (!mayUse(SystemIconID.RANDOM_SHOP)) return;
    PopPanelManager.creatPanel('randomShop.RandomShopPanel', true);
    market().isOpenPanel = true;
  }

  sendRandomShopInfo(): void {
    this.socket.request(C_RANDOM_SHOP_INFO);
  }

  sendRandomShopRefresh(): void {
    attempt(C_RANDOM_SHOP_REFRESH).until(M_RANDOM_SHOP_INFO);
  }

  sendRandomShopBuy(id: number): void {
    attempt(C_RANDOM_SHOP_BUY, { id }).until(M_RANDOM_SHOP_BUY);
  }
}
