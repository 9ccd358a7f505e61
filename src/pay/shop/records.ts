import { fillFrom } from '#core/wire/values';
import type { M_ACTIVITY_MALL_PANEL, M_SHOP_UPDATE, PropShopInfoMsgVo } from './messages';

/** A page of the shop, which is a row of the table `shopPage`. */
export class ShopPageVo {
  /** One of `PropShopType`. */
  type = 0;
  tabName = '';
  /** The text in the page's picture. */
  title = '';
  /** One of `MoneyType`. */
  payType = 0;
  /** The window in which the page has a tab; empty if a feature shows the page itself. */
  window: 'shop' | 'mergeSeason' | '' = '';
  /** 1 if the server chooses the page's goods. */
  isStore = 0;
  /** The `SystemIconID` that unlocks the tab. */
  funId = 0;
}

/** How often the player has bought a good in each period. */
export class PropShopLimitVo {
  id = 0;
  hasBuyDayCount = 0;
  hasBuyWeekCount = 0;
  hasBuyCycleCount = 0;
  hasBuyAllCount = 0;
  hasBuyMothcount = 0;
  /** False if the player doesn't meet the good's condition. */
  canBuy = true;

  setData(record: PropShopInfoMsgVo): this {
    this.id = record.id;
    this.hasBuyDayCount = record.dayCount;
    this.hasBuyWeekCount = record.weekCount;
    this.hasBuyCycleCount = record.cycle;
    this.hasBuyAllCount = record.allCount;
    this.hasBuyMothcount = record.mothcount;
    this.canBuy = record.canBuy.value === 1;
    return this;
  }

  setData2(message: M_SHOP_UPDATE): this {
    this.id = message.id;
    this.hasBuyDayCount = message.dayCount.value;
    this.hasBuyWeekCount = message.weekCount.value;
    this.hasBuyCycleCount = message.cycle.value;
    this.hasBuyAllCount = message.allCount.value;
    this.hasBuyMothcount = message.mothcount.value;
    return this;
  }
}

/** A good that the server has chosen. It can be bought once. */
export interface GoodsInfoVo {
  readonly pageType: number;
  readonly id: number;
  readonly tId: number;
  readonly count: number;
  readonly payType: number;
  readonly price: number;
  readonly isBuy: number;
  readonly isHotSale: number;
}

export class RefreshStoreInfoVo {
  pageType = 0;
  /** The price for other goods, and its `MoneyType`. */
  refreshCost = 0;
  CostType = 0;
  /** By id, which is also the order in which they are shown. */
  goodsInfo: Readonly<Record<number, GoodsInfoVo>> = {};

  parseData(message: M_ACTIVITY_MALL_PANEL): this {
    fillFrom(this, message);
    const goods = message.refreshInfoMsgVo.map(({ id, tId, count, payType, price, isBuy, isHotSale }) => ({
      pageType: this.pageType,
      id,
      tId,
      count: count.value,
      payType: payType.value,
      price,
      isBuy: isBuy.value,
      isHotSale: isHotSale.value,
    }));
    this.goodsInfo = Object.fromEntries(goods.map((good) => [good.id, good]));
    return this;
  }
}
