/*
 * Draws an amount as a share of its maximum, with words beside the bar.
 */
import type { ProgressBar } from '#engine/ui/ProgressBar';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { Label } from '#ui/text/Label';

/** A progress bar with its two numbers. */
export class AmountBar extends BaseContainer {
  gBar: ProgressBar;
  gTxtAmount: Label;

  constructor() {
    super('skins.AmountBar');
  }

  show(amount: number, most: number, words = `${amount}/${most}`): void {
    // The bar takes a percentage: 30 of 120 gives 25. A maximum of 0 gives 0 instead of a division
    // by zero.
    this.gBar.value = most ? (100 * amount) / most : 0;
    this.gTxtAmount.text = words;
  }
}
