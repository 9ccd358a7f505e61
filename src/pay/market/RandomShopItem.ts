import { EventName } from '#core/bus/EventName';
import { ColorUtil } from '#core/color/ColorUtil';
import { NoAlertType } from '#core/const/NoAlertType';
import { MoneyId } from '#core/money/MoneyId';
import { MoneyUtil } from '#core/money/MoneyUtil';
import type { Image } from '#core/picture/Image';
import { secondsUntil } from '#core/state/secondsUntil';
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
/** Seconds that an order may take to the server, and that the news of other goods may take from there. */
const ON_ITS_WAY = { order: 2, news: 10 };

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
    const good = this.data;
    if (good.state !== ON_SALE || !canPay([{ tid: good.costTid, count: good.newPrice }])) return;
    const send = () => {
      // The server may replace the goods while the question is open, or while the order is on its way. It may also have
      // replaced them already, without the client knowing yet. The id would then buy another good.
      const left = secondsUntil(RandomShopManager.getInstance().nextRefreshTime);
      const isLeaving = left >= -ON_ITS_WAY.news && left <= ON_ITS_WAY.order;
      if (isSameGood(good, this.data) && !isLeaving) RandomShopController.getInstance().sendRandomShopBuy(good.id);
      else this.appDispatcher(EventName.OFFER_CHANGED);
    };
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

const isSameGood = (a: RandomShopItemVo, b: RandomShopItemVo) =>
  a.tid === b.tid && a.costTid === b.costTid && a.newPrice === b.newPrice;
