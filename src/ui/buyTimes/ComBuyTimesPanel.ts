import { EventName } from '#core/bus/EventName';
import { ColorUtil } from '#core/color/ColorUtil';
import { MoneyId } from '#core/money/MoneyId';
import { MoneyUtil } from '#core/money/MoneyUtil';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { attemptFreely, carryOut } from '#core/wire/Attempt';
import { type Decision, questionShown } from '#core/wire/decisions';
import { single } from '#engine/base/single';
import { RoleManager } from '#player/role/RoleManager';
import { SelfPlayerVo } from '#player/role/SelfPlayerVo';
import { AlertII } from '../alert/AlertII';
import type { SimpleButton } from '../button/SimpleButton';
import { Message } from '../message/Message';
import type { Label } from '../text/Label';
import { NumberStepper } from '../widget/NumberStepper';
import { Frame } from '../window/Frame';
import { PopPanel } from '../window/PopPanel';
import { ComBuyTimesType, ComBuyTimesVo } from './ComBuyTimesVo';

const TEXT_BOUGHT = 14119;
const TEXT_RECHARGE = 58032;
/** These features show their own result after a purchase, so the panel shows no message for them. */
const TELL_THEMSELVES: readonly number[] = [
  ComBuyTimesType.CAMP_BATTLE,
  ComBuyTimesType.SEASON_ORDER,
  ComBuyTimesType.WARRIORS_REWARD,
];
const PRICE_COLORS = { enough: 0xffe08a, short: ColorUtil.RED_NUM };

/** What a feature sets for its offer. Everything else has a default value. */
type Offer = { type: number } & Partial<Omit<ComBuyTimesVo, 'maxCount' | 'getCurPrice'>>;

/**
 * Sells more attempts at a challenge. The panel sends `TO_SEND_COM_BUY_TIME`, and the feature to which the challenge
 * belongs sends its own command to the server.
 */
export class ComBuyTimesPanel extends PopPanel {
  gTxtTips: Label;
  gStepper: NumberStepper;
  gImgGold: Image;
  gTxtPrice: Label;
  gBtnBuy: SimpleButton;
  private gVo: ComBuyTimesVo;
  private offered: Decision;

  constructor() {
    super('skins.ComBuyTimesPanel', Frame.DIALOG);
  }

  static getInstance(): ComBuyTimesPanel {
    return single(ComBuyTimesPanel);
  }

  static show(offer: Offer): void {
    ComBuyTimesPanel.getInstance().open(Object.assign(new ComBuyTimesVo(), offer));
  }

  protected override configUI(): void {
    this.gImgGold.source = MoneyUtil.getMoneyIconUrlByTid(MoneyId.GOLD_COIN);
    this.gStepper.addEventListener(NumberStepper.CHANGE, this.showPrice, this);
    this.onTap(this.gBtnBuy, this.buy);
  }

  override open(offer: ComBuyTimesVo): void {
    this.gVo = offer;
    this.offered = questionShown();
    this.setSubImgTitle(offer.title);
    this.gTxtTips.htmlText = offer.tips;
    this.gStepper.minimum = offer.minCount;
    this.gStepper.maximum = offer.maxCount;
    this.gStepper.text = offer.defaultCount;
    this.showPrice();
    super.open();
  }

  private get price(): number {
    return this.gVo.getCurPrice(this.gStepper.value);
  }

  private get isAffordable(): boolean {
    return RoleManager.selfPlayerVo.goldCoin >= this.price;
  }

  private showPrice(): void {
    this.gTxtPrice.text = `${this.price}`;
    this.gTxtPrice.textColor = this.isAffordable ? PRICE_COLORS.enough : PRICE_COLORS.short;
  }

  private buy(): void {
    if (!this.isAffordable) {
      AlertII.ask(LanguageUtil.getLanguage(TEXT_RECHARGE), this.recharge, this);
      return;
    }
    carryOut(this.offered, () => this.order());
  }

  private order(): void {
    const { type } = this.gVo;
    const player = RoleManager.selfPlayerVo;
    const before = player.goldCoin;
    // Each mode has an answer of its own. What all answers have in common is that the player has less gold.
    const request = attemptFreely(EventName.TO_SEND_COM_BUY_TIME, { type, times: this.gStepper.value })
      .until(player, SelfPlayerVo.JIN_BI_CHANGE, () => player.goldCoin < before)
      .done(() => TELL_THEMSELVES.includes(type) || Message.say(TEXT_BOUGHT));
    if (request.isSent) this.close();
  }

  private recharge(): void {
    this.close();
    this.appDispatcher(EventName.OPEN_RECHARGE_VIEW);
  }
}
