/*
 * Sells extra actions for one kind of work. `open` stores the kind first, because the purchases
 * left, the offer and the command all depend on it. The stepper's value is the number of
 * purchases: on each change the gain and the price are computed from it again, and `buy` sends the
 * same value. When the list of work changes, only the number of purchases left and the stepper's
 * maximum are refreshed.
 */
import { EventName } from '#core/bus/EventName';
import { ColorUtil } from '#core/color/ColorUtil';
import { param } from '#core/config/param';
import { MoneyId } from '#core/money/MoneyId';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { attempt } from '#core/wire/Attempt';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { canPay, shortFor } from '#ui/cost/price';
import { Message } from '#ui/message/Message';
import type { Label } from '#ui/text/Label';
import { NumberStepper } from '#ui/widget/NumberStepper';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { CHORES } from './chores';
import { HousekeeperManager } from './HousekeeperManager';
import { HousekeeperParam } from './HousekeeperType';
import { C_AUTO_CHAMBERLAIN_BUY_TIMES, M_AUTO_CHAMBERLAIN_BUY_TIMES } from './messages';

const TEXT_GAIN = 7302120;
const TEXT_PURCHASES_LEFT = 7302121;
const TEXT_BOUGHT = 14119;
const PRICE_COLORS = { enough: 0xffe08a, short: ColorUtil.RED_NUM };

/** The window that sells more actions for one kind of work. */
export class HousekeeperTimesBuyView extends PopPanel {
  gImgIcon: Image;
  gTxtGain: Label;
  gTxtLeft: Label;
  gStepper: NumberStepper;
  gTxtPrice: Label;
  gBtnPay: SimpleButton;
  private kind: number;

  constructor() {
    super('skins.housekeeperTimesBuyViewSkin', Frame.DIALOG);
    this.setSubImgTitle(64);
  }

  protected override configUI(): void {
    this.gStepper.minimum = 1;
    this.gStepper.addEventListener(NumberStepper.CHANGE, this.showOffer, this);
    this.onTap(this.gBtnPay, this.buy);
  }

  /**
   * `showLeft` sets the maximum before the stepper goes back to 1. `showOffer` is then called
   * directly, so the offer fits the new kind even if the stepper already stood at 1.
   */
  override open(kind: number): void {
    this.kind = kind;
    this.gImgIcon.source = CHORES[kind].picture;
    this.showLeft();
    this.gStepper.text = 1;
    this.showOffer();
    super.open();
  }

  protected override registerGlobalEventHandler(): void {
    this.listen(EventName.HOUSEKEEPER_TYPE_LIST_UPDATE, this.showLeft);
  }

  private showLeft(): void {
    const left = HousekeeperManager.getInstance().getBuyLeftTimes(this.kind);
    this.gTxtLeft.text = LanguageUtil.getLanguage(TEXT_PURCHASES_LEFT, left);
    this.gStepper.maximum = left;
  }

  /**
   * Computed at each read, so the text, its colour and the payment check follow the stepper. At 20
   * gold for each purchase, a value of 2 gives a count of 40.
   */
  private get price() {
    return { tid: MoneyId.GOLD_COIN, count: param(HousekeeperParam.PRICE) * this.gStepper.value };
  }

  private showOffer(): void {
    const name = LanguageUtil.getLanguage(CHORES[this.kind].textName);
    const actions = param(HousekeeperParam.ACTIONS) * this.gStepper.value;
    this.gTxtGain.htmlText = LanguageUtil.getLanguage(TEXT_GAIN, name, actions);
    this.gTxtPrice.text = `${this.price.count}`;
    this.gTxtPrice.textColor = shortFor([this.price]) ? PRICE_COLORS.short : PRICE_COLORS.enough;
  }

  /**
   * If `canPay` returns false, nothing is sent. The message about the purchase is tied to the
   * server's answer and not to the tap.
   */
  private buy(): void {
    if (!canPay([this.price])) return;
    this.closeIfSent(() =>
      attempt(C_AUTO_CHAMBERLAIN_BUY_TIMES, { type: this.kind, times: this.gStepper.value })
        .until(M_AUTO_CHAMBERLAIN_BUY_TIMES)
        .done(() => Message.say(TEXT_BOUGHT)),
    );
  }
}
