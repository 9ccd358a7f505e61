/*
 * Lets the player choose an amount of one kind of goods and sends the purchase. The opener must
 * call setBasicData, which sets the prices and the stepper's range. From then on each change of
 * the stepper updates the total. Stock and chips are checked again at the tap, and the controller
 * sends the command.
 */
import { EventName } from '#core/bus/EventName';
import type { Image } from '#core/picture/Image';
import { PropManager } from '#items/prop/PropManager';
import { iconUrlOf } from '#items/prop/propOf';
import { RoleManager } from '#player/role/RoleManager';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { PropGrid } from '#ui/item/PropGrid';
import { Message } from '#ui/message/Message';
import type { Label } from '#ui/text/Label';
import { NumberStepper } from '#ui/widget/NumberStepper';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import type { RoyalStoreVo } from './RoyalStoreVo';
import { TEXT_NO_CHIPS, TEXT_SOLD_OUT } from './texts';
import { TREASURE_CHIP } from './treasureChip';

const TITLE = 64;

/** Asks how many pieces the player buys in the royal store. */
export class RoyalStoreBuyView extends PopPanel {
  gProp: PropGrid;
  gTxtName: Label;
  gImgChip: Image;
  gImgTotalChip: Image;
  gTxtPrice: Label;
  gTxtTotal: Label;
  gStepper: NumberStepper;
  gBtnBuy: SimpleButton;
  /**
   * Unset until setBasicData has run.
   */
  private gVo: RoyalStoreVo;

  constructor() {
    super('skins.royalStoreBuyView', Frame.DIALOG);
    this.setSubImgTitle(TITLE);
    this.gStepper.minimum = 1;
    this.gStepper.addEventListener(NumberStepper.CHANGE, this.showTotal, this);
    this.onTap(this.gBtnBuy, this.buy);
  }

  setBasicData(goods: RoyalStoreVo): void {
    const { tid, price, leftCount } = goods;
    this.gVo = goods;
    this.gProp.setData(tid, 1);
    this.gTxtName.htmlText = PropManager.getInstance().getPropConfigData(tid)?.colorName ?? '';
    this.gImgChip.source = this.gImgTotalChip.source = iconUrlOf(TREASURE_CHIP);
    this.gTxtPrice.text = `${price}`;
    // The limit is the stock or what the chips can pay, whichever is less. With 10 left, 250 chips
    // and a price of 60, it is 4. It never falls below the minimum of 1, so a player who can't
    // afford a single piece still sees 1, and buy refuses it.
    this.gStepper.maximum = Math.max(1, Math.min(leftCount, Math.floor(RoleManager.selfPlayerVo.treasureChip / price)));
    this.gStepper.text = 1;
    // Called directly, because the price may differ from the last goods even where the amount
    // stays 1.
    this.showTotal();
  }

  private showTotal(): void {
    // The stepper can report a change before any goods are set.
    if (this.gVo) this.gTxtTotal.text = `${this.gVo.price * this.gStepper.value}`;
  }

  private buy(): void {
    const { index, price, leftCount } = this.gVo;
    const num = this.gStepper.value;
    // Sold out comes first, as more chips wouldn't help then. The chips are read anew, since they
    // may have changed after the limit was set.
    if (leftCount <= 0) Message.say(TEXT_SOLD_OUT);
    else if (RoleManager.selfPlayerVo.treasureChip < price * num) Message.say(TEXT_NO_CHIPS);
    else this.closeIfSent(() => this.appDispatcher(EventName.ROYAL_STORE_BUY, { index, num }));
  }
}
