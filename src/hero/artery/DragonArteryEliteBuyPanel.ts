/*
 * Lets the player store hero experience in the refinery, in whole multiples of the cost of one
 * elite. Opening the panel draws the terms from the artery's present increase row, and showTerms
 * sets the range of gStepper, from which price and showPrice work. A tap on buy sends the whole
 * price as one sum of experience.
 */
import { EventName } from '#core/bus/EventName';
import { MoneyId } from '#core/money/MoneyId';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { attempt } from '#core/wire/Attempt';
import { iconUrlOf } from '#items/prop/propOf';
import { StoreHeroExpManager } from '#maincity/level/StoreHeroExpManager';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { PropGrid } from '#ui/item/PropGrid';
import { Message } from '#ui/message/Message';
import type { Label } from '#ui/text/Label';
import { NumberStepper } from '#ui/widget/NumberStepper';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { DragonArteryManager, heldOf } from './DragonArteryManager';
import { isRefusal, M_DRAGON_ARTERY_PROTO_RETURN } from './messages';
import { ELITE } from './records';

const TEXT_SHORT = 30551;
const TEXT_LIMIT = 30552;
const TEXT_BEGUN = 30574;
const TITLE = 395;

const { getLanguage } = LanguageUtil;

export class DragonArteryEliteBuyPanel extends PopPanel {
  gElite: PropGrid;
  gTxtName: Label;
  gTxtLimit: Label;
  gStepper: NumberStepper;
  gImgExp: Image;
  gTxtPrice: Label;
  gBtnBuy: SimpleButton;

  constructor() {
    super('skins.dragonArteryEliteBuyView', Frame.DIALOG);
    this.setSubImgTitle(TITLE);
    this.gImgExp.loadByURL(iconUrlOf(MoneyId.GENERALS_EXP));
    this.gStepper.addEventListener(NumberStepper.CHANGE, this.showPrice, this);
    this.onTap(this.gBtnBuy, this.buy);
  }

  override active(): void {
    super.active();
    // The number already chosen is passed on, so an update lowers it only when it no longer fits
    // the new limit.
    this.listen(EventName.DRAGON_ARTERY_DATA_UPDATE, () => this.showTerms(this.gStepper.value));
    this.gElite.showEffect = false;
    this.gElite.setData(ELITE);
    this.gTxtName.htmlText = this.gElite.propVo?.colorName ?? '';
    this.gStepper.minimum = 1;
    // Infinity stands for no choice yet: its minimum with the limit is the limit, so the panel
    // opens on the largest order.
    this.showTerms(Number.POSITIVE_INFINITY);
  }

  override deActive(): void {
    super.deActive();
    this.gElite.reset();
  }

  /** Shows the price and the limit. Both change when the artery's increase level rises. */
  private showTerms(wanted: number): void {
    const { convertCost = 1, convertMaxNum = 0 } = DragonArteryManager.getInstance().stepup ?? {};
    // With convertMaxNum 20, a cost of 300 and 5000 experience held, floor(5000 / 300) is 16, so
    // 16 is the limit; with 9000 held it is 20.
    const most = Math.min(convertMaxNum, Math.floor(heldOf(MoneyId.GENERALS_EXP) / convertCost));
    this.gTxtLimit.text = getLanguage(TEXT_LIMIT, most);
    // showPrice reads both the maximum and the value, so they are set before it runs.
    this.gStepper.maximum = most;
    this.gStepper.text = Math.min(wanted, most);
    this.showPrice();
  }

  private get price(): number {
    return this.gStepper.value * (DragonArteryManager.getInstance().stepup?.convertCost ?? 0);
  }

  private showPrice(): void {
    this.gStepper.setgBtnAddEnable(this.gStepper.value < this.gStepper.maximum);
    this.gTxtPrice.text = `${this.price}`;
  }

  private buy(): void {
    const exp = this.price;
    if (Number(StoreHeroExpManager.getInstance().storeHeroExp) < exp) {
      Message.say(TEXT_SHORT);
      return;
    }
    const artery = DragonArteryManager.getInstance();
    // Kept from before the request, so that only an update with more experience stored counts as
    // success, not just any refresh of the refinery.
    const before = artery.getEliteInfo().heroExp;
    const order = attempt(EventName.REQUEST_DRAGON_ARTERY_ELITE_ADD_HERO_EXP, { exp })
      .until(EventName.UPDATE_ELITE_PANEL, () => artery.getEliteInfo().heroExp > before)
      .unless(M_DRAGON_ARTERY_PROTO_RETURN, isRefusal)
      .done(() => Message.say(TEXT_BEGUN));
    if (order.isSent) this.close();
  }
}
