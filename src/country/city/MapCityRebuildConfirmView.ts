/*
 * Shows a question with the price of a rebuild and runs the given callback only on confirmation.
 * `showPanel` keeps the result of `questionShown`, and the OK handler passes it to `carryOut`
 * together with the callback.
 */
import { carryOut } from '#core/wire/Attempt';
import { type Decision, questionShown } from '#core/wire/decisions';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { WarfareManager } from '#warmap/army/WarfareManager';
import { type PriceLine, priceOf } from './PriceLine';

/** Asks the player before a rebuild that costs something. */
export class MapCityRebuildConfirmView extends PopPanel {
  gTxtTip: Label;
  gPrice: PriceLine;
  gBtnOk: SimpleButton;
  gBtnCancel: SimpleButton;
  private question: Decision;
  private gConfirmCallBack: (() => void) | null;

  constructor() {
    super('skins.mapCityRebuildConfirmView', Frame.BARE);
  }

  protected override configUI(): void {
    this.onTap(this.gBtnCancel, () => this.close());
    this.onTap(this.gBtnOk, () => {
      // The callback is taken out of the field before the window closes, so a second tap finds
      // null and can't run it again for the same question.
      const confirm = this.gConfirmCallBack;
      this.gConfirmCallBack = null;
      this.close();
      if (confirm) carryOut(this.question, confirm);
    });
  }

  showPanel(question: string, onConfirm: () => void): void {
    this.question = questionShown();
    this.gConfirmCallBack = onConfirm;
    this.gTxtTip.htmlText = question;
    // The price isn't a parameter but comes from `runforVo`, which must already hold this city's
    // data.
    this.gPrice.show(priceOf(WarfareManager.getInstance().runforVo.costProps));
    this.open();
  }
}
