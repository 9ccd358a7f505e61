/*
 * Draws one pack with its old price, its present price and whether it is sold out. It reads the
 * pack from the manager when it becomes active and again after news about packs or recharge goods,
 * and a tap sends the pack's id to open the window with its contents.
 */
import { EventName } from '#core/bus/EventName';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { UrlManager } from '#core/url/UrlManager';
import type { Rect } from '#engine/ui/Rect';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { Label } from '#ui/text/Label';
import { shownPrice } from '../recharge/goods';
import { SpecialFirstPayManager } from './SpecialFirstPayManager';

const TEXT_OLD_PRICE = 1000399;

/** A pack on the shelf. A tap anywhere on it shows its contents. */
export class SpecialFirstPayItem extends BaseContainer {
  gImgBg: Image;
  gTxtOldPrice: Label;
  gLine: Rect;
  gBtnBuy: SimpleButton;
  gImgSold: Image;

  constructor(private readonly packId: number) {
    super('skins.specialFirstPayItemSkin');
    this.gImgBg.source = UrlManager.getSpecialFirstPayResByStr(`item_${packId}.png`);
    this.onTap(this, () => this.appDispatcher(EventName.OPEN_SPECIAL_FIRST_PAY_AWARD_PANEL, packId));
  }

  override active(): void {
    super.active();
    this.listen(EventName.UPDATE_SPECIAL_FIRST_PAY_MAIN_VIEW, this.updateView);
    this.listen(EventName.UPDATE_RECHARGE_VIEW, this.updateView);
    this.updateView();
  }

  private updateView(): void {
    const pack = SpecialFirstPayManager.getInstance().getItemById(this.packId);
    if (!pack) return;
    const { oldPrice, left, good } = pack;
    // The price is in hundredths, so 6800 is shown as 68. An old price of 0 gives an empty text.
    this.gTxtOldPrice.text = oldPrice ? LanguageUtil.getLanguage(TEXT_OLD_PRICE, oldPrice / 100) : '';
    // Must follow the assignment of the text, because the line takes its width from it.
    this.gLine.width = this.gTxtOldPrice.textWidth;
    this.gBtnBuy.label = good ? `￥${shownPrice(good)}` : '';
    this.gBtnBuy.enabled = left > 0;
    // `left` is never negative, so this picture is visible exactly when the button is disabled.
    this.gImgSold.visible = left === 0;
  }
}
