/*
 * Shows the offers, the discounts and the price of the basket, and sends the order. The manager
 * holds the offers and works out the price from them, so this page keeps no copy. Two events drive
 * it: one redraws list and prices after news from the server, the other only the prices after a
 * change in a stepper. An order leaves as an event, and its answer comes back through the manager
 * as a redraw.
 */
import { EventName } from '#core/bus/EventName';
import { ColorUtil } from '#core/color/ColorUtil';
import { MoneyId } from '#core/money/MoneyId';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { attempt } from '#core/wire/Attempt';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { canPay } from '#ui/cost/price';
import type { LumScroller } from '#ui/list/LumScroller';
import { Message } from '#ui/message/Message';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import type { Label } from '#ui/text/Label';
import { OperateActivityBaseView } from '../operate/OperateActivityBaseView';
import { discountOf } from './discounts';
import { HolidayDiscountsItemView } from './HolidayDiscountsItemView';
import { holidayDiscountsManager } from './holidayDiscountsManager';
import { M_AA_BUY_DISCOUNTS_BUY } from './messages';

const TEXT_DISCOUNT = 7731820;
const TEXT_FULL_PRICE = 7731821;
const TEXT_EMPTY = 7731822;
const LIST_BOTTOM = 680;

const text = LanguageUtil.getLanguage;
const shop = () => holidayDiscountsManager.getInstance();

export class HolidayDiscountsPanel extends OperateActivityBaseView {
  gTxtDiscounts: Label;
  gTxtFullPrice: Label;
  gTxtPrice: Label;
  gBtnBuy: SimpleButton;
  readonly gList: LumScroller;

  constructor() {
    super('holidayDiscountsPanelSkin');
    this.gList = this.addList(HolidayDiscountsItemView, undefined, LIST_BOTTOM);
    this.onTap(this.gBtnBuy, this.buy);
  }

  override active(): void {
    super.active();
    // The manager outlives the page, so without this the basket of an earlier visit would still be
    // there.
    shop().emptyBasket();
    this.listenPerFrame(EventName.UPDATE_HOLIDAY_DISCOUNTS_PANEL, this.updateView);
    this.listenPerFrame(EventName.UPDATE_HOLIDAY_DISCOUNTS_TOTAL_PRICE, this.showPrice);
  }

  /**
   * The prices follow the list, because drawing a row can lower the count in its offer to what is
   * still left.
   */
  protected override updateView(): void {
    this.gList.updateData(shop().getDiscountsInfoVoList());
    this.showPrice();
  }

  private showPrice(): void {
    const { fullPrice, price } = shop();
    const discounts = shop().getDiscountInfo();
    const reached = discountOf(fullPrice, discounts);
    this.gTxtDiscounts.htmlText = discounts
      .map((discount) => {
        // The percentage is given in tenths: 80 percent becomes 8.
        const words = text(TEXT_DISCOUNT, discount.total, discount.percent / 10);
        // Comparing by identity works because `discountOf` returns an element of this same array,
        // or null when the total is too low for all of them.
        return discount === reached ? HtmlUtil.color(words, ColorUtil.GREEN_STR) : words;
      })
      .join('　');
    // The full price is shown only when a discount applies; otherwise it would equal the price
    // below.
    this.gTxtFullPrice.text = reached ? text(TEXT_FULL_PRICE, fullPrice) : '';
    this.gTxtPrice.text = `${price}`;
  }

  private buy(): void {
    const { basket, price } = shop();
    // Rows with a count of 0 are not in the basket, so an empty list means that nothing was
    // chosen.
    const list = basket.map(({ id, buyCount }) => ({ type: id, value: buyCount }));
    if (!list.length) Message.say(TEXT_EMPTY);
    else if (canPay([{ tid: MoneyId.GOLD_COIN, count: price }]))
      attempt(EventName.REQUEST_BUY_HOLIDAY_DISCOUNTS, { list }).until(M_AA_BUY_DISCOUNTS_BUY);
  }
}
