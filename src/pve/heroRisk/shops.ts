/*
 * Sells goods in two windows: one for a peddler's grid or a given list of offers, the other for
 * the shop. Both wrap the records into an `Offer`, which a row draws and, on a tap, turns into a
 * buy command. The offer's `gridId` alone decides whether that command goes to the grid or to the
 * shop. A purchase changes nothing here directly; the windows redraw from `HeroRiskManager` when
 * its update events arrive.
 */
import { EventName } from '#core/bus/EventName';
import { ColorUtil } from '#core/color/ColorUtil';
import { NoAlertType } from '#core/const/NoAlertType';
import { TimeUtil } from '#core/date/TimeUtil';
import { MoneyId } from '#core/money/MoneyId';
import { MoneyUtil } from '#core/money/MoneyUtil';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { UrlManager } from '#core/url/UrlManager';
import type { Group } from '#engine/layout/Group';
import { AlertII } from '#ui/alert/AlertII';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { canPay } from '#ui/cost/price';
import type { PropRow } from '#ui/item/PropRow';
import { KeptRows } from '#ui/list/KeptRows';
import { LumScroller } from '#ui/list/LumScroller';
import { countDown } from '#ui/text/countDown';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import type { Label } from '#ui/text/Label';
import { BeautyTipsManager } from '#ui/tips/BeautyTipsManager';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { HeroRiskController, itemNameOf } from './HeroRiskController';
import { HeroRiskManager } from './HeroRiskManager';
import type { HeroRiskGridVo, HeroRiskShopItemVo } from './records';

const TEXT_TIME = 33365;
const TEXT_ASK = 33374;
const TEXT_EMPTY = 33378;
const A_ROW = 3;

const { getLanguage } = LanguageUtil;
const manager = () => HeroRiskManager.getInstance();

interface Offer {
  readonly vo: HeroRiskShopItemVo;
  /** The grid of the peddler; 0 if the offer is from the shop. */
  readonly gridId: number;
  readonly isSold: boolean;
}

/**
 * Callers must wrap this in an arrow function for `map`, which would otherwise pass the array
 * index as `gridId`.
 */
const offerOf = (vo: HeroRiskShopItemVo, gridId = 0): Offer => ({ vo, gridId, isSold: vo.buyCount > 0 });

class HeroRiskShopItem extends BaseItemRenderer<Offer> {
  gGoods: PropRow;
  gTxtName: Label;
  gImgDiscount: Image;
  gGroupBuy: Group;
  gImgMoney: Image;
  gTxtPrice: Label;
  gBtnBuy: SimpleButton;
  gImgSold: Image;

  constructor() {
    super('skins.heroRiskShopItem');
  }

  protected override configUI(): void {
    this.onTap(this.gBtnBuy, this.buy);
  }

  protected override drawRow(offer: Offer): void {
    const goods = manager().getShopConfigById(offer.vo.id);
    // Goods without a configuration are shown like sold ones, so the buy button is hidden for them
    // too.
    this.gGroupBuy.visible = !!goods && !offer.isSold;
    this.gImgSold.visible = !this.gGroupBuy.visible;
    this.gGoods.swap(goods ? [goods] : []);
    if (!goods) return;
    // The discount in tenths of the old price: 45 instead of 60 gives 7.5, rounded to 8. A full
    // price gives 10 and an old price of 0 gives no finite number, so neither gets a picture.
    const tenths = Math.round((goods.newPrice / goods.oldPrice) * 10);
    this.gTxtName.htmlText = itemNameOf(goods.tid);
    this.gImgDiscount.source = tenths >= 1 && tenths <= 9 ? `randomShop_json.discount_${tenths}_png` : '';
    this.gImgMoney.source = MoneyUtil.getMoneyIconUrlByTid(goods.needItem);
    this.gTxtPrice.text = MoneyUtil.formatTenThousandMoney(goods.newPrice);
  }

  private buy(): void {
    const { vo, gridId } = this.data;
    const goods = manager().getShopConfigById(vo.id);
    if (!goods || !canPay([{ tid: goods.needItem, count: goods.newPrice }])) return;
    const controller = HeroRiskController.getInstance();
    // A `gridId` of 0 is falsy and therefore selects the shop's command.
    const send = () => (gridId ? controller.sendGridBuyCmd(gridId, vo) : controller.sendShopBuyCmd(vo));
    const price = `${goods.newPrice}${itemNameOf(goods.needItem)}`;
    const question = getLanguage(TEXT_ASK, price, `${itemNameOf(goods.tid)}x${goods.count}`);
    // Only a price in gold coins is confirmed first; with other currencies the command is sent at
    // once.
    if (goods.needItem === MoneyId.GOLD_COIN) AlertII.ask(question, send, this, NoAlertType.HERO_RISK_BUY_ITEM);
    else send();
  }
}

/**
 * Adds nothing to the row: what differs at a peddler comes from the offer's `gridId`.
 */
class HeroRiskPeddlerItem extends HeroRiskShopItem {}

export class HeroRiskPeddlerPanel extends PopPanel {
  gImgBg: Image;
  gGroupList: Group;
  private gList: LumScroller;
  private gGrid?: HeroRiskGridVo;
  /**
   * The id of the manager's data when the grid was opened, which `leaveGrid` compares with the
   * current one.
   */
  private floor?: number;
  /**
   * The offers last seen, so that the list can still be drawn when the grid is done or no longer
   * found.
   */
  private gOffers: readonly HeroRiskShopItemVo[];

  constructor() {
    super('skins.heroRiskPeddlerPanel', Frame.DIALOG_NO_STRIP);
    this.setSubImgTitle(313);
  }

  protected override configUI(): void {
    const { width, height } = this.gGroupList;
    this.gImgBg.loadByURL(UrlManager.getHeroRiskImage('peddlerBg', 'jpg'));
    this.gList = this.gGroupList.addChild(new LumScroller(HeroRiskPeddlerItem, width, height, 6, 6));
    this.gList.setOrientation('rows', A_ROW);
  }

  showPanelByGrid(grid: HeroRiskGridVo): void {
    this.gGrid = grid;
    this.floor = manager().data?.id;
    this.updateView();
    this.open();
  }

  showPanelByList(offers: readonly HeroRiskShopItemVo[]): void {
    // A grid that is still open is closed first, or later updates would replace the given list
    // with that grid's offers.
    this.leaveGrid();
    this.gOffers = offers;
    this.gList.updateData(offers.map((vo) => offerOf(vo)));
    this.open();
  }

  override active(): void {
    super.active();
    this.listen(EventName.HERO_RISK_GRID_UPDATE, this.updateView);
    this.listen(EventName.HERO_RISK_SHOP_UPDATE, this.updateView);
  }

  override deActive(): void {
    super.deActive();
    this.leaveGrid();
  }

  /**
   * Tells the controller that the grid is left, but only while the manager's data has the same id
   * as at the opening. Clearing `gGrid` makes a second call harmless, for example when the window
   * closes after `showPanelByList`.
   */
  private leaveGrid(): void {
    if (this.gGrid && this.floor === manager().data?.id)
      HeroRiskController.getInstance().sendCloseGridCmd(this.gGrid.gridId);
    this.gGrid = undefined;
  }

  private updateView(): void {
    // The grid is looked up again, since its record is replaced after a reconnection.
    const grid = manager().data?.gridList.find(({ gridId }) => gridId === this.gGrid?.gridId);
    if (grid) this.gOffers = grid.shopInfo;
    // The state comes from the shop's own record. Only a count of 0 leaves the offer for sale; a
    // missing record gives `undefined`, which also differs from 0 and so counts as sold.
    const inShop = (vo: HeroRiskShopItemVo) => ({
      ...offerOf(vo),
      isSold: manager().getShopItemDataByIndex(vo.index)?.buyCount !== 0,
    });
    // Offers of an unfinished grid carry its id, so they are bought from the peddler; the others
    // keep 0 and are bought from the shop.
    this.gList.updateData(
      // If the player has left the peddler before, the shop has his goods now.
      grid && !grid.isDone ? grid.shopInfo.map((vo) => offerOf(vo, grid.gridId)) : (this.gOffers ?? []).map(inShop),
    );
  }
}

/** The shop with the offers that the player didn't buy from the peddlers. */
export class HeroRiskShopPanel extends PopPanel {
  gImgBg: Image;
  gTxtTime: Label;
  gGroupList: Group;
  private gList: LumScroller;
  private readonly gRows = new KeptRows<Offer>(({ vo }) => vo.index);

  constructor() {
    super('skins.heroRiskShopPanel', Frame.DIALOG);
    this.setSubImgTitle(312);
  }

  protected override configUI(): void {
    const { width, height } = this.gGroupList;
    this.gImgBg.loadByURL(UrlManager.getHeroRiskImage('shopBg', 'jpg'));
    this.gList = this.gGroupList.addChild(new LumScroller(HeroRiskShopItem, width, height, 6, 6));
    this.gList.setOrientation('rows', A_ROW);
    this.fitTo(this.gList);
  }

  override active(): void {
    super.active();
    // The arrow function keeps the event's argument from being taken for `fromTop`.
    this.listen(EventName.HERO_RISK_SHOP_UPDATE, () => this.fill(false));
    this.listen(EventName.HERO_RISK_DATA_UPDATE, this.showTime);
    this.fill(true);
    this.showTime();
  }

  /**
   * Rows remembered from an earlier opening are dropped only when `fromTop` is set; an update
   * during the visit goes through the remembered ones.
   */
  private fill(fromTop: boolean): void {
    const offers = manager().shopData.map((vo) => offerOf(vo));
    // Unsold offers come first, since `false` counts as 0 and `true` as 1. Within each group the
    // difference is 0, so the later `time` decides: 200 stands before 100.
    offers.sort((a, b) => Number(a.isSold) - Number(b.isSold) || b.vo.time - a.vo.time);
    if (fromTop) this.gRows.clear();
    this.gList.updateData(this.gRows.update(offers), fromTop);
    BeautyTipsManager.showIfNone(this, offers.length, TEXT_EMPTY, 133, 290);
  }

  /**
   * Runs again on each data update, because `closeTime` may have changed; without data it counts
   * to 0.
   */
  private showTime(): void {
    countDown(this.gTxtTime, manager().data?.closeTime ?? 0, (left) =>
      getLanguage(TEXT_TIME, HtmlUtil.color(TimeUtil.getTimeStrBySecond8(left), ColorUtil.GREEN_STR)),
    );
  }
}
