import { EventName } from '#core/bus/EventName';
import { MoneyType } from '#core/money/MoneyType';
import { MoneyUtil } from '#core/money/MoneyUtil';
import type { Image } from '#core/picture/Image';
import type { Group } from '#engine/layout/Group';
import { PropManager } from '#items/prop/PropManager';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { PropGrid } from '#ui/item/PropGrid';
import { paintName } from '#ui/item/paintName';
import type { Label } from '#ui/text/Label';
import type { PropShopConfigVo } from './PropShopConfigVo';
import { PropShopManager } from './PropShopManager';
import { buyShopGood, limitText } from './purchase';

/** A good of any page, with its limit and its price; it sells it too. */
export class PropShopItem extends BaseItemRenderer<PropShopConfigVo> {
  gProp: PropGrid;
  gImgHot: Image;
  gTxtName: Label;
  gTxtDes: Label;
  gTxtLimit: Label;
  gGroupBuy: Group;
  gImgMoney: Image;
  gTxtPrice: Label;
  gBtnBuy: SimpleButton;
  gImgSoldOut: Image;

  constructor() {
    super('skins.propShopItem');
    this.onTap(this.gBtnBuy, this.onClickBuyHandler);
  }

  override get data(): PropShopConfigVo {
    return this.gItemData;
  }

  override set data(good: PropShopConfigVo) {
    this.setData(good);
  }

  setData(good: PropShopConfigVo): void {
    this.gItemData = good;
    const item = PropManager.getInstance().getPropConfigData(good.propId);
    const isSoldOut = PropShopManager.getInstance().getHasReachMaxLimitCount(good) > 0;
    this.gProp.setData(good.propId, good.itemCount);
    this.gImgHot.visible = good.isHotSale > 0;
    this.gTxtName.text = good.propName;
    paintName(this.gTxtName, item?.color ?? 0);
    this.gTxtDes.htmlText = item?.des ?? '';
    this.gTxtLimit.htmlText = limitText(good);
    this.gImgMoney.source = MoneyUtil.getMoneyIconUrlByType(good.payType);
    this.gTxtPrice.text = MoneyUtil.formatTenThousandMoney(good.propPrice);
    this.gGroupBuy.visible = !isSoldOut;
    this.gImgSoldOut.visible = isSoldOut;
  }

  /** Gold is never spent at a single tap. */
  onClickBuyHandler(): void {
    const good = this.data;
    if (good.isBatchPurchase === 1 || good.payType === MoneyType.GOLD_COIN_CONFIG) {
      this.appDispatcher(EventName.OPEN_PROPSHOPBUY_VIEW, good);
    } else buyShopGood(good);
  }
}
