/*
 * Draws a good that the server chose and buys it on a tap. Name and colour come from the item's
 * config, while count, price, currency and the bought state come from the good itself. A purchase
 * counts as done when a page message lists this good as bought, and only then is the player told.
 */
import { EventName } from '#core/bus/EventName';
import { MoneyUtil } from '#core/money/MoneyUtil';
import type { Image } from '#core/picture/Image';
import { attempt } from '#core/wire/Attempt';
import type { Group } from '#engine/layout/Group';
import { PropManager } from '#items/prop/PropManager';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { PropGrid } from '#ui/item/PropGrid';
import { paintName } from '#ui/item/paintName';
import type { Label } from '#ui/text/Label';
import { M_ACTIVITY_MALL_PANEL, M_SHOP_ERROR } from './messages';
import { tellBought } from './purchase';
import type { GoodsInfoVo } from './records';

/** A good of a page whose goods the server chooses. */
export class PropShopRefreshItem extends BaseItemRenderer<GoodsInfoVo> {
  gProp: PropGrid;
  gImgHot: Image;
  gTxtName: Label;
  gGroupBuy: Group;
  gImgMoney: Image;
  gTxtPrice: Label;
  gBtnBuy: SimpleButton;
  gImgBought: Image;

  constructor() {
    super('skins.propShopRefreshItem');
    this.onTap(this.gBtnBuy, this.buy);
  }

  protected override drawRow(good: GoodsInfoVo): void {
    const item = PropManager.getInstance().getPropConfigData(good.tId);
    this.gProp.setData(good.tId, good.count);
    this.gImgHot.visible = good.isHotSale !== 0;
    this.gTxtName.text = item?.name ?? '';
    paintName(this.gTxtName, item?.color ?? 0);
    this.gImgMoney.source = MoneyUtil.getMoneyIconUrlByType(good.payType);
    this.gTxtPrice.text = MoneyUtil.formatMoney(good.price);
    // Exactly 1 means bought. The buy group and the bought image are opposites, so one of them is
    // visible at a time.
    this.gGroupBuy.visible = good.isBuy !== 1;
    this.gImgBought.visible = good.isBuy === 1;
  }

  private buy(): void {
    // The values are copied out first, because the row may hold another good by the time the
    // answer arrives. The callbacks still refer to the good that was tapped.
    const { pageType, id, tId, count, payType, price } = this.data;
    if (!MoneyUtil.judgeMeetMoneyCount(payType, price)) return;
    attempt(EventName.SEND_PROPSHOPREFRESH_BUY, { pageType, id })
      // The message also comes when the goods are replaced, as at midnight.
      .until(M_ACTIVITY_MALL_PANEL, ({ pageType: page, refreshInfoMsgVo: goods }) => {
        // Both ids must match. If good 3 was item 50 and the message lists good 3 as item 60, it
        // is a different good and doesn't confirm this purchase, even if it is marked as bought.
        const isBought = goods.some((good) => good.id === id && good.tId === tId && good.isBuy.value === 1);
        return page.value === pageType && isBought;
      })
      .unless(M_SHOP_ERROR)
      .done(() => tellBought(MoneyUtil.getMoneyNameById(tId), count));
  }
}
