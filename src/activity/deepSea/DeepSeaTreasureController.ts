/*
 * Connects the deep sea activity's events to the server and its windows. Requests from the views
 * arrive as bus events and go out through the socket; the server's answers go to the manager,
 * which handles them before any reward window opens.
 */
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { isRefused } from '#ui/message/isRefused';
import { GetRewardTipsPanel } from '#ui/reward/GetRewardTipsPanel';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { DeepSeaTreasureManager } from './DeepSeaTreasureManager';
import {
  C_AA_DEEP_SEA_LOTTERY,
  C_AA_DEEP_SEA_SHOP_BUY,
  M_AA_DEEP_SEA_CFG,
  M_AA_DEEP_SEA_INFO,
  M_AA_DEEP_SEA_LOTTERY,
  M_AA_DEEP_SEA_SHOP_BUY,
} from './messages';

/**
 * Looks the manager up at each use, not when the module loads.
 */
const manager = () => DeepSeaTreasureManager.getInstance();

export class DeepSeaTreasureController extends Controller {
  override listNotification(): void {
    this.addEventListener(EventName.REQUEST_DEEP_SEA_LOTTERY, ({ data }) =>
      this.socket.request(C_AA_DEEP_SEA_LOTTERY, data),
    );
    // The event carries the bare id, which is wrapped here; the lottery's data is passed on as it
    // is.
    this.addEventListener(EventName.REQUEST_DEEP_SEA_SHOP_BUY, ({ data }) =>
      this.socket.request(C_AA_DEEP_SEA_SHOP_BUY, { id: data }),
    );
    // If no panel is returned, the data is dropped without an error.
    this.addEventListener(EventName.OPEN_DEEP_SEA_SHOP_PANEL, ({ data }) =>
      PopPanelManager.creatPanel('DeepSeaShopPanel')?.setData(data),
    );
    this.addEventListener(EventName.OPEN_PROPGRID_PRE_PANEL, ({ data }) =>
      PopPanelManager.creatPanel('PropGridListShowPanel')?.showPanel(data.title, data.list),
    );
  }

  override registerMsgHandler(): void {
    this.socket.addMsgListener(M_AA_DEEP_SEA_CFG, (message) => manager().onDeepSeaCfgHandler(message));
    this.socket.addMsgListener(M_AA_DEEP_SEA_INFO, (message) => manager().onDeepSeaInfoHandler(message));
    this.socket.addMsgListener(M_AA_DEEP_SEA_LOTTERY, (message) => {
      manager().onDeepSeaLotteryHandler(message);
      // A refused draw opens no reward window, though the manager has already received the
      // message.
      if (!isRefused(message)) GetRewardTipsPanel.show(message.awardList);
    });
    this.socket.addMsgListener(M_AA_DEEP_SEA_SHOP_BUY, (message) => {
      manager().onDeepSeaShopBuyHandler(message);
      isRefused(message);
    });
  }
}
