import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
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
import type { PropShopConfigVo } from './PropShopConfigVo';
import { PropShopManager } from './PropShopManager';
import { buyShopGood, isOpenedAtOnce, limitText } from './purchase';

const TITLE = 7602102;
const TEXT_BUY = 52000;
const TEXT_BUY_AND_USE = 66022;
const TEXT_HELD = 7602109;
const WIDTH = 560;
/** Of the window without the choice of a count. */
const HEIGHT = 440;
const STEPPER_HEIGHT = 80;
const MOST_AT_ONCE = 999;
const PRICE_COLOR = { affordable: 0xfbeab8, short: 0xff7a5c };

/** Asks how often the player buys a good, and shows what that costs. */
export class PropShopBuyView extends PopPanel {
  gProp: PropGrid;
  gTxtName: Label;
  gTxtHeld: Label;
  gTxtLimit: Label;
  gTxtDes: Label;
  gStepper: NumberStepper;
  gImgMoney: Image;
  gTxtPrice: Label;
  gBtnBuy: SimpleButton;
  private gGood?: PropShopConfigVo;

  constructor() {
    super('skins.propShopBuyView', Frame.DIALOG);
    this.setSize(WIDTH, HEIGHT);
    this.setSubImgTitle(TITLE);
  }

  protected override configUI(): void {
    this.gStepper.minimum = 1;
    this.gStepper.addEventListener(NumberStepper.CHANGE, this.showPrice, this);
    this.onTap(this.gBtnBuy, this.buy);
  }

  setData(good: PropShopConfigVo, needCount = 1): void {
    const item = PropManager.getInstance().getPropConfigData(good.propId);
    const isBatch = good.isBatchPurchase === 1;
    this.gGood = good;
    this.setSize(WIDTH, HEIGHT + (isBatch ? STEPPER_HEIGHT : 0));
    this.gProp.setData(good.propId, good.itemCount);
    this.gTxtName.text = good.propName;
    paintName(this.gTxtName, item?.color ?? 0);
    this.gTxtHeld.text = LanguageUtil.getLanguage(TEXT_HELD, BagManager.getInstance().getPropCountByTid(good.propId));
    this.gTxtDes.htmlText = item?.des ?? '';
    this.gImgMoney.source = MoneyUtil.getMoneyIconUrlByType(good.payType);
    this.gBtnBuy.textId = isOpenedAtOnce(good.propId) ? TEXT_BUY_AND_USE : TEXT_BUY;
    this.gStepper.visible = isBatch;
    this.showLimit();
    this.gStepper.text = Math.ceil(needCount / good.itemCount);
    this.showPrice();
  }

  protected override registerGlobalEventHandler(): void {
    const bus = GameDispatcher.getInstance();
    this.listen(bus, EventName.UPDATE_PROPSHOP_VIEW, this.showLimit);
    this.listen(RoleManager.selfPlayerVo, SelfPlayerVo.MONEY_UPDATE, this.showPrice);
    // What the player opens to get more money would lie below this dialog.
    for (const event of [EventName.GET_WAY_TURN, EventName.OPEN_RECHARGE_VIEW]) this.listen(bus, event, this.close);
  }

  private showLimit(): void {
    const good = this.gGood;
    if (!good) return;
    const left = PropShopManager.getInstance().limitOf(good)?.left ?? MOST_AT_ONCE;
    this.gTxtLimit.htmlText = limitText(good);
    this.gStepper.maximum = good.isBatchPurchase === 1 ? Math.min(left, good.batchLimit || MOST_AT_ONCE) : 1;
    this.showPrice();
  }

  private showPrice(): void {
    if (!this.gGood) return;
    const { payType, propPrice } = this.gGood;
    const price = propPrice * this.gStepper.value;
    const isAffordable = MoneyUtil.getMoneyCountByType(payType) >= price;
    this.gTxtPrice.text = MoneyUtil.formatTenThousandMoney(price);
    this.gTxtPrice.textColor = isAffordable ? PRICE_COLOR.affordable : PRICE_COLOR.short;
  }

  private buy(): void {
    const good = this.gGood;
    if (good) buyShopGood(good, this.gStepper.value, () => this.gGood === good && this.close());
  }
}
