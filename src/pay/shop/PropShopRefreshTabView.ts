/*
 * Shows the goods that the manager holds for a server-chosen page and lets the player pay for
 * others. The view reads the manager anew on each update event and then sets the refresh price and
 * refills the list. Without stored data for the page it neither draws nor sends a refresh.
 */
import { EventName } from '#core/bus/EventName';
import { MoneyUtil } from '#core/money/MoneyUtil';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { attempt } from '#core/wire/Attempt';
import { GoodsList } from './GoodsList';
import { M_ACTIVITY_MALL_PANEL, M_SHOP_ERROR } from './messages';
import { PropShopManager } from './PropShopManager';
import { PropShopRefreshItem } from './PropShopRefreshItem';
import { ShopPage } from './ShopPage';
import { TEXT_REFRESH_PRICE } from './texts';

const GAP = 6;

/** A page whose goods the server chooses. The player can pay for others. */
export class PropShopRefreshTabView extends ShopPage {
  private gList: GoodsList;

  protected override configUI(): void {
    const { gGroupGoods } = this;
    this.gList = gGroupGoods.addChild(
      new GoodsList(PropShopRefreshItem, gGroupGoods.width, gGroupGoods.height, GAP, GAP),
    );
    this.gList.setOrientation('rows', 2);
    this.gList.anchors = { top: 0, bottom: 0 };
  }

  override active(): void {
    super.active();
    this.listen(EventName.UPDATE_PROPSHOPREFRESH_PANEL, this.showStore);
    // The event only reports later changes, so what the manager already has is drawn at once.
    this.showStore();
  }

  override deActive(): void {
    super.deActive();
    this.gList.fill([]);
  }

  protected refresh(): void {
    const { page } = this;
    const store = PropShopManager.getInstance().getRefreshStoreData(page);
    // The price is part of the stored data, so without that data the player's money can't be
    // checked and no request goes out.
    if (!store || !MoneyUtil.judgeMeetMoneyCount(store.CostType, store.refreshCost)) return;
    // The message carries a page number, and an answer for another page doesn't complete this
    // attempt.
    attempt(EventName.SEND_PROPSHOPREFRESH_REQ, page)
      .until(M_ACTIVITY_MALL_PANEL, ({ pageType }) => pageType.value === page)
      .unless(M_SHOP_ERROR);
  }

  private showStore(): void {
    const store = PropShopManager.getInstance().getRefreshStoreData(this.page);
    if (!store) return;
    this.offerRefresh(store.CostType, LanguageUtil.getLanguage(TEXT_REFRESH_PRICE, store.refreshCost));
    this.gList.fill(Object.values(store.goodsInfo));
  }
}
