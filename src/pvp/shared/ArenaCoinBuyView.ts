/*
 * Lets the player choose a number of arena coins and buy them for gold. Each opening sets the
 * price, the limit and the total anew, and each change of the stepper updates the total. A
 * purchase closes the window once it is sent, and its success is announced later, when the coins
 * arrive.
 */
import { EventName } from '#core/bus/EventName';
import { param } from '#core/config/param';
import { MoneyId } from '#core/money/MoneyId';
import { MoneyType } from '#core/money/MoneyType';
import { MoneyUtil } from '#core/money/MoneyUtil';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { attempt } from '#core/wire/Attempt';
import { RoleManager } from '#player/role/RoleManager';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { PropGrid } from '#ui/item/PropGrid';
import { paintName } from '#ui/item/paintName';
import { Message } from '#ui/message/Message';
import type { Label } from '#ui/text/Label';
import { NumberStepper } from '#ui/widget/NumberStepper';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';

const TEXT_BOUGHT = 53007;
const PARAM_PRICE = 415;
const TITLE = 64;
const MOST = 20;
const GOLD = MoneyType.GOLD_COIN_CONFIG;

/** Sells the coins that pay for challenges beyond the free ones. */
export class ArenaCoinBuyView extends PopPanel {
  gProp: PropGrid;
  gTxtName: Label;
  gImgPrice: Image;
  gImgTotal: Image;
  gTxtPrice: Label;
  gTxtTotal: Label;
  gStepper: NumberStepper;
  gBtnBuy: SimpleButton;

  constructor() {
    super('skins.arenaCoinBuyView', Frame.DIALOG);
    this.setSubImgTitle(TITLE);
  }

  protected override configUI(): void {
    for (const icon of [this.gImgPrice, this.gImgTotal]) icon.loadByURL(MoneyUtil.getMoneyIconUrlByType(GOLD));
    this.gStepper.minimum = 1;
    this.gStepper.addEventListener(NumberStepper.CHANGE, this.showTotal, this);
    this.onTap(this.gBtnBuy, this.buy);
  }

  override active(): void {
    super.active();
    const price = param(PARAM_PRICE);
    this.gProp.showEffect = false;
    this.gProp.setData(MoneyId.ARENA_COIN);
    this.gTxtName.text = this.gProp.propVo?.name ?? '';
    paintName(this.gTxtName, this.gProp.propVo?.color ?? 0);
    this.gTxtPrice.text = `${price}`;
    // The limit is what the gold can pay for, between 1 and `MOST`. At a price of 100, 950 gold
    // allow 9, 5000 allow 20 and 50 still show 1, which `buy` then checks against the gold. `|| 0`
    // replaces the NaN of 0 divided by 0.
    this.gStepper.maximum = Math.max(1, Math.min(Math.floor(MoneyUtil.getMoneyCountByType(GOLD) / price) || 0, MOST));
    this.gStepper.text = 1;
    this.showTotal();
  }

  private get total(): number {
    return param(PARAM_PRICE) * this.gStepper.value;
  }

  private showTotal(): void {
    this.gTxtTotal.text = `${this.total}`;
  }

  private buy(): void {
    // Without enough gold nothing is sent and the window stays open.
    if (!MoneyUtil.judgeMeetMoneyCount(GOLD, this.total)) return;
    const count = this.gStepper.value;
    const words = LanguageUtil.getLanguage(TEXT_BOUGHT, this.gTxtName.text, count);
    const player = RoleManager.selfPlayerVo;
    // Noted before the request, as the mark that the coins have to pass.
    const before = player.arenaCoin;
    const request = attempt(EventName.SEND_ARENA_BUY_CMD, count)
      // The number of coins also changes when a challenge is paid. The purchase has succeeded only if it has risen.
      .until(EventName.ARENA_COIN_CHANGE, () => player.arenaCoin > before)
      .done(() => Message.show(words));
    // Closes without waiting for the answer. The message was built beforehand, so it doesn't
    // depend on the closed window.
    if (request.isSent) this.close();
  }
}
