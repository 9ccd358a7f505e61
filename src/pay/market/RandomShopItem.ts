/*
 * Draws one good of the market and sends the order for it. A tap on the buy button checks the
 * state and the money, asks first if the price is in gold, and then compares the tapped good with
 * the one that the cell shows by now. The order goes to RandomShopController only if they still
 * match and no replacement is due.
 */
import { EventName } from '#core/bus/EventName';
import { ColorUtil } from '#core/color/ColorUtil';
import { NoAlertType } from '#core/const/NoAlertType';
import { MoneyId } from '#core/money/MoneyId';
import { MoneyUtil } from '#core/money/MoneyUtil';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { Group } from '#engine/layout/Group';
import { PropManager } from '#items/prop/PropManager';
import { AlertII } from '#ui/alert/AlertII';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { canPay } from '#ui/cost/price';
import type { PropGrid } from '#ui/item/PropGrid';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import type { Label } from '#ui/text/Label';
import { ON_SALE } from './messages';
import { RandomShopController } from './RandomShopController';
import { type RandomShopItemVo, RandomShopManager } from './RandomShopManager';

const TEXT_ASK = 994311;

/** A good of the market, with its discount. */
export class RandomShopItem extends BaseItemRenderer<RandomShopItemVo> {
  gProp: PropGrid;
  gTxtName: Label;
  gImgDiscount: Image;
  gGroupBuy: Group;
  gImgMoney: Image;
  gTxtPrice: Label;
  gBtnBuy: SimpleButton;
  gImgBought: Image;

  constructor() {
    super('skins.randomShopItem');
    this.onTap(this.gBtnBuy, this.buy);
  }

  protected override drawRow(good: RandomShopItemVo): void {
    // The new price in tenths of the old one: 80 instead of 200 gives 4 and shows discount_4. A
    // ratio that rounds to 0 or 10, such as 96 of 100, shows no picture.
    const tenths = Math.round((good.newPrice / good.oldPrice) * 10);
    this.gProp.setData(good.tid, good.count);
    this.gTxtName.htmlText = this.colouredName;
    this.gImgDiscount.source = tenths >= 1 && tenths <= 9 ? `randomShop_json.discount_${tenths}_png` : '';
    this.gImgMoney.source = MoneyUtil.getMoneyIconUrlByTid(good.costTid);
    this.gTxtPrice.text = MoneyUtil.formatTenThousandMoney(good.newPrice);
    this.gGroupBuy.visible = good.state === ON_SALE;
    this.gImgBought.visible = good.state !== ON_SALE;
  }

  buy(): void {
    // Kept for `send`, because `this.data` may be another good by the time the player answers.
    const good = this.data;
    if (good.state !== ON_SALE || !canPay([{ tid: good.costTid, count: good.newPrice }])) return;
    const send = () => {
      const controller = RandomShopController.getInstance();
      const { isChanging } = RandomShopManager.getInstance();
      // The goods may also have been replaced while the question was open.
      if (isSameGood(good, this.data) && !isChanging) controller.sendRandomShopBuy(good.id);
      else this.appDispatcher(EventName.OFFER_CHANGED);
      // The client's goods may be out of date here, so the server is asked for them again.
      if (isChanging) controller.sendRandomShopInfo();
    };
    // Only a price in gold needs a yes; for other currencies the order goes out at once.
    if (good.costTid !== MoneyId.GOLD_COIN) send();
    else
      AlertII.ask(
        LanguageUtil.getLanguage(TEXT_ASK, good.newPrice, this.colouredName),
        send,
        this,
        NoAlertType.RANDOM_SHOP_GOLD_BUY,
      );
  }

  private get colouredName(): string {
    const item = PropManager.getInstance().getPropConfigData(this.data.tid);
    return item ? HtmlUtil.color(item.name, ColorUtil.getPropColor(item.color)) : '';
  }
}

/**
 * Leaves out `id`, which is only a place in the market and can hold a different good after a
 * replacement.
 */
const isSameGood = (a: RandomShopItemVo, b: RandomShopItemVo) =>
  a.tid === b.tid && a.costTid === b.costTid && a.newPrice === b.newPrice;
