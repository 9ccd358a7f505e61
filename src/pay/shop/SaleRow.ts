import { MoneyUtil } from '#core/money/MoneyUtil';
import type { Image } from '#core/picture/Image';
import type { Group } from '#engine/layout/Group';
import { PropManager } from '#items/prop/PropManager';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { PropGrid } from '#ui/item/PropGrid';
import { paintName } from '#ui/item/paintName';
import type { Label } from '#ui/text/Label';

/** What a row shows. */
export interface Sale {
  readonly tid: number;
  readonly count: number;
  /** The name, if it differs from the item's. */
  readonly name?: string;
  /** The text is markup. */
  readonly limit: string;
  readonly payType: number;
  readonly price: number;
  readonly isHot: boolean;
  readonly isSoldOut: boolean;
  /** Whether the player doesn't meet a condition yet. `limit` names the condition. */
  readonly isLocked?: boolean;
}

/**
 * The row of an item that is sold for a currency, with its limit, its price and the buy button. Each shop says in
 * `describe` what its good means.
 */
export abstract class SaleRow<Good> extends BaseItemRenderer<Good> {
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

  protected abstract describe(good: Good): Sale;

  abstract onClickBuyHandler(): void;

  protected override drawRow(good: Good): void {
    this.setData(good);
  }

  setData(good: Good): void {
    this.gItemData = good;
    const { tid, count, name, limit, payType, price, isHot, isSoldOut, isLocked } = this.describe(good);
    const item = PropManager.getInstance().getPropConfigData(tid);
    this.gProp.setData(tid, count);
    this.gImgHot.visible = isHot;
    this.gTxtName.text = name ?? item?.name ?? '';
    paintName(this.gTxtName, item?.color ?? 0);
    this.gTxtDes.htmlText = item?.des ?? '';
    this.gTxtLimit.htmlText = limit;
    this.gImgMoney.source = MoneyUtil.getMoneyIconUrlByType(payType);
    this.gTxtPrice.text = MoneyUtil.formatTenThousandMoney(price);
    this.gBtnBuy.enabled = !isLocked;
    this.gGroupBuy.visible = !isSoldOut;
    this.gImgSoldOut.visible = isSoldOut;
  }
}
