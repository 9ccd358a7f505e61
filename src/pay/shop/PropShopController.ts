/*
 * Handles the events and messages of the item shop. Events from other features open its windows or
 * become requests to the server. The answers go to `PropShopManager` first, and only then is an
 * event sent to the windows, which read the new state from there. Before a good is offered, it is
 * checked whether it exists and may be bought.
 */
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { PropShopType } from '#core/const/PropShopType';
import { SystemIconID } from '#core/const/SystemIconID';
import { attempt } from '#core/wire/Attempt';
import { Message } from '#ui/message/Message';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import {
  C_ACTIVITY_MALL_BUY,
  C_ACTIVITY_MALL_REFRESH,
  C_SHOP_BUY,
  C_SHOP_PANEL,
  C_SHOP_REFRESH,
  M_ACTIVITY_MALL_PANEL,
  M_SHOP_ERROR,
  M_SHOP_PANEL,
  M_SHOP_UPDATE,
} from './messages';
import { PropShopConfigVo } from './PropShopConfigVo';
import { PropShopManager } from './PropShopManager';
import { mayBuy } from './purchase';

const TEXT_NOT_SOLD = 7602101;
/**
 * Sent as the purchase's type when the event doesn't name one.
 */
const USUAL_PURCHASE = 1;

/** These pages are asked for at the start, as other features read them without asking first. */
const PAGES_AT_START = [
  PropShopType.HONOR,
  PropShopType.FAST_BUY,
  PropShopType.GOD_STONE,
  PropShopType.RED_BAG_SHOP,
  PropShopType.CONQUER_SHOP,
  PropShopType.GOD_EQUIP_SHOP,
  PropShopType.ZHENGBA_SHOP,
];

const shop = () => PropShopManager.getInstance();

export class PropShopController extends Controller {
  override listNotification(): void {
    const { socket } = this;
    this.addEventListener(EventName.OPEN_PROPSHOP_VIEW, ({ data }) => this.openShop(data));
    this.addEventListener(EventName.BOTTOM_ICON_CLICK, ({ data }) => {
      if (data === SystemIconID.MALL_ICON) this.openShop();
    });
    // Opens the first page that is a store. If there is none, `find` gives undefined and
    // `openShop` uses its default page.
    this.addEventListener(EventName.OPEN_PROPSHOPREFRESH_PANEL, () =>
      this.openShop(shop().allStoreTypes.find((type) => shop().pages.get(type)?.isStore)),
    );
    // The event carries either a good or just the id of an item. For an id, the manager looks for
    // an offer, and `offer` tells the player if there is none.
    this.addEventListener(EventName.OPEN_PROPSHOPBUY_VIEW, ({ data }) =>
      this.offer(data instanceof PropShopConfigVo ? data : shop().fastBuyOffer(data.propId)),
    );
    // `needCount` is passed on to the dialog, which turns this number of items into a number of
    // purchases.
    this.addEventListener(EventName.OPEN_BUY_VIEW_BY_ID, ({ data }) =>
      this.offer(shop().getPropShopInfoByPropId(data.type, data.id), data.needCount),
    );
    this.addEventListener(EventName.CLOSE_PROPSHOPBUY_VIEW, () =>
      PopPanelManager.closePanel('propShop.PropShopBuyView'),
    );
    this.addEventListener(EventName.OPEN_PROP_SHOP_USE_VIEW, ({ data }) =>
      PopPanelManager.creatPanel('propShop.PropShopUseView')?.showPanel(data.list, data.type),
    );
    this.addEventListener(EventName.OPEN_POWER_BUY_VIEW, () =>
      PopPanelManager.creatPanel('propShop.PowerBuyView', true),
    );
    // Pages that were locked are asked for again, as the new level may have opened them.
    this.addEventListener(EventName.MAIN_CITY_UPGRADE_LEVEL, () => {
      for (const page of shop().lockedPages) this.sendShopPanelCMD(page);
    });
    this.addEventListener(EventName.SEND_PROPSHOP_REQ, ({ data }) => this.sendShopPanelCMD(data));
    this.addEventListener(EventName.SEND_PROPSHOP_BUY, ({ data: { id, count, type = USUAL_PURCHASE } }) =>
      socket.request(C_SHOP_BUY, { id, count, type }),
    );
    this.addEventListener(EventName.SEND_PROPSHOP_REFRESH, ({ data }) =>
      socket.request(C_SHOP_REFRESH, { pageType: data }),
    );
    this.addEventListener(EventName.SEND_PROPSHOPREFRESH_REQ, ({ data }) =>
      socket.request(C_ACTIVITY_MALL_REFRESH, { pageType: data }),
    );
    this.addEventListener(EventName.SEND_PROPSHOPREFRESH_BUY, ({ data }) => socket.request(C_ACTIVITY_MALL_BUY, data));
  }

  override registerMsgHandler(): void {
    this.socket.addMsgListener(M_SHOP_PANEL, this.onShopPanelMsgHandler, this);
    this.socket.addMsgListener(M_SHOP_UPDATE, this.onShopUpdateMsgHandler, this);
    this.socket.addMsgListener(M_ACTIVITY_MALL_PANEL, this.onRefreshStoreMsgHandler, this);
    // The server's code is itself the id of the text to show.
    this.socket.addMsgListener(M_SHOP_ERROR, ({ code }) => Message.say(code));
  }

  override gameStartCallBack(): void {
    for (const page of PAGES_AT_START) this.sendShopPanelCMD(page);
  }

  /** Asks for a page's goods. This uses `attempt`, since the answer could otherwise be taken for that of a refresh. */
  sendShopPanelCMD(page: number): void {
    // Several pages can be asked for at once, as at the start, so only the panel of the same page
    // ends an attempt. The error isn't compared with a page, so any shop error ends the ones that
    // are waiting. The counts themselves are stored by `onShopPanelMsgHandler`.
    attempt(C_SHOP_PANEL, { pageType: page })
      .until(M_SHOP_PANEL, ({ pageType }) => pageType.value === page)
      .unless(M_SHOP_ERROR);
  }

  /**
   * Opens the shop on this page. A page without a tab opens the first one. With an item that the player is looking for,
   * the page is scrolled to it.
   */
  openShop(page = 0, itemId = 0): void {
    // Set before the panel is shown, so that the panel can already read it. A call without an item
    // resets it to 0, and the last search has no effect on later openings.
    shop().sought = itemId;
    // `indexOf` gives -1 for a page without a tab, and `Math.max` makes this 0. With tabs for 4, 7
    // and 9, page 7 opens tab 1 and page 5 opens tab 0.
    const tab = Math.max(0, shop().allStoreTypes.indexOf(page));
    PopPanelManager.creatPanel('propShop.PropShopPanel')?.showPage(tab);
  }

  /**
   * The dialog opens at once, even if the purchases for this page aren't known yet. They are then
   * requested, and their arrival sends `UPDATE_PROPSHOP_VIEW`, on which the dialog corrects its
   * limit.
   */
  private offer(good: PropShopConfigVo | null, needCount?: number): void {
    if (!good) Message.say(TEXT_NOT_SOLD);
    else if (mayBuy(good)) {
      PopPanelManager.creatPanel('propShop.PropShopBuyView', true)?.setData(good, needCount);
      // Without the player's purchases, the dialog would also offer goods that he can't buy any more.
      if (!shop().hasCounts(good.type)) this.sendShopPanelCMD(good.type);
    }
  }

  private onShopPanelMsgHandler(message: M_SHOP_PANEL): void {
    shop().takeCounts(message);
    this.dispatcherEvent(EventName.UPDATE_PROPSHOP_VIEW);
  }

  private onShopUpdateMsgHandler(message: M_SHOP_UPDATE): void {
    // The purchase has to be stored before the two events, since listeners read the remaining
    // limits from the manager. The first event names the good that was bought, the second only
    // asks the windows to refresh.
    shop().takePurchase(message);
    this.dispatcherEvent(EventName.GET_PROPSHOP_SUCCESS, { id: message.id });
    this.dispatcherEvent(EventName.UPDATE_PROPSHOP_VIEW);
  }

  private onRefreshStoreMsgHandler(message: M_ACTIVITY_MALL_PANEL): void {
    shop().takeStore(message);
    // Stores have an event of their own, so the windows that wait for `UPDATE_PROPSHOP_VIEW`
    // aren't refreshed by this.
    this.dispatcherEvent(EventName.UPDATE_PROPSHOPREFRESH_PANEL);
  }
}
