/*
 * Shows one sale and keeps it up to date while the dialog is open. A subclass calls `offer`, which
 * fills in what stays the same for this sale and then calls `follow` for what can change: the
 * number held, the limit and the price. Changes of the money or the bag run `follow` again, and a
 * change of the stepper runs only `showPrice`. The subclass decides what the limit is and how the
 * purchase is made.
 */
import { ColorUtil } from '#core/color/ColorUtil';
import { MoneyUtil } from '#core/money/MoneyUtil';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { BagManager } from '#items/bag/BagManager';
import { PropManager } from '#items/prop/PropManager';
import { RoleManager } from '#player/role/RoleManager';
import { SelfPlayerVo } from '#player/role/SelfPlayerVo';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { PropGrid } from '#ui/item/PropGrid';
import { paintName } from '#ui/item/paintName';
import type { Label } from '#ui/text/Label';
import { NumberStepper } from '#ui/widget/NumberStepper';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import type { Sale } from './SaleRow';

const TITLE = 64;
const TEXT_HELD = 7602109;
const WIDTH = 560;
/** The height of the window without the stepper for the count. */
const HEIGHT = 440;
const STEPPER_HEIGHT = 80;
const PRICE_COLOR = { affordable: 0xfbeab8, short: ColorUtil.RED_NUM };

/**
 * The dialog in which the player chooses how many he buys. It shows the total price, and follows what an earlier purchase
 * changes while it is open.
 */
export abstract class BuyDialog extends PopPanel {
  gProp: PropGrid;
  gTxtName: Label;
  gTxtHeld: Label;
  gTxtLimit: Label;
  gTxtDes: Label;
  gStepper: NumberStepper;
  gImgMoney: Image;
  gTxtPrice: Label;
  gBtnBuy: SimpleButton;
  /**
   * Unset until the first `offer`. Events may arrive before that, so `follow` and `showPrice`
   * return early without it.
   */
  private sale?: Pick<Sale, 'tid' | 'payType' | 'price'>;

  constructor() {
    super('skins.propShopBuyView', Frame.DIALOG);
    this.setSubImgTitle(TITLE);
  }

  protected abstract buy(): void;

  /** Says how many the player can still buy, and lets him choose no more. */
  protected abstract showLimit(): void;

  protected override configUI(): void {
    this.gStepper.minimum = 1;
    this.gStepper.addEventListener(NumberStepper.CHANGE, this.showPrice, this);
    this.onTap(this.gBtnBuy, this.buy);
  }

  /** With `hasChoice` false there is no stepper, and one is bought. */
  protected offer(sale: Omit<Sale, 'limit' | 'isHot' | 'isSoldOut'>, hasChoice = true): void {
    const { tid, count } = sale;
    // The item may have no configuration. The sale's own name comes first anyway, and the colour
    // and description fall back to 0 and an empty text.
    const item = PropManager.getInstance().getPropConfigData(tid);
    this.sale = sale;
    // The height is 440 + 80 = 520 with the stepper and 440 without it.
    this.setSize(WIDTH, HEIGHT + (hasChoice ? STEPPER_HEIGHT : 0));
    this.gProp.setData(tid, count);
    this.gTxtName.text = sale.name ?? item?.name ?? '';
    paintName(this.gTxtName, item?.color ?? 0);
    this.gTxtDes.htmlText = item?.des ?? '';
    this.gImgMoney.source = MoneyUtil.getMoneyIconUrlByType(sale.payType);
    this.gStepper.visible = hasChoice;
    // Has to come after `sale` is set, or it would return without showing anything.
    this.follow();
  }

  protected override registerGlobalEventHandler(): void {
    this.listen(RoleManager.selfPlayerVo, SelfPlayerVo.MONEY_UPDATE, this.follow);
    this.listenPerFrame(BagManager.getInstance(), BagManager.UPDATE, this.follow);
  }

  protected follow(): void {
    if (!this.sale) return;
    const { tid } = this.sale;
    // What is sold can itself be a currency. Its amount is then read from the player's money, as
    // it isn't counted in the bag.
    const currency = MoneyUtil.changeIdToType(tid);
    const held = currency ? MoneyUtil.getMoneyCountByType(currency) : BagManager.getInstance().getPropCountByTid(tid);
    this.gTxtHeld.text = LanguageUtil.getLanguage(TEXT_HELD, held);
    // The limit goes before the price, because the price is reckoned from the count that the limit
    // bounds.
    this.showLimit();
    this.showPrice();
  }

  private showPrice(): void {
    if (!this.sale) return;
    const { payType, price } = this.sale;
    const total = price * this.gStepper.value;
    // Exactly enough is affordable: at a price of 50 and a count of 3, a player with 150 still
    // sees the normal colour. Only the colour depends on this; the button isn't disabled here.
    const isAffordable = MoneyUtil.getMoneyCountByType(payType) >= total;
    this.gTxtPrice.text = MoneyUtil.formatTenThousandMoney(total);
    this.gTxtPrice.textColor = isAffordable ? PRICE_COLOR.affordable : PRICE_COLOR.short;
  }
}
