/*
 * Fills a list row with the name, description and percentage of one bonus.
 */
import type { NewcomerBuffVo } from '#core/app/NewcomerBuffVo';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import type { Label } from '#ui/text/Label';

/** The row of one advantage of new players. */
export class NewcomerBuffItem extends BaseItemRenderer<NewcomerBuffVo> {
  gTxtName: Label;
  gTxtBuff: Label;
  gTxtBuffValue: Label;

  constructor() {
    super('skins.newcomerBuffSkin');
  }

  protected override drawRow(buff: NewcomerBuffVo): void {
    if (buff) this.updateView();
  }

  private updateView(): void {
    const { name, desc, value } = this.data;
    this.gTxtName.text = name;
    this.gTxtBuff.htmlText = desc;
    // The value counts hundredths of a percent and is rounded down, so 1550 gives 15.5 and is
    // shown as 15%.
    this.gTxtBuffValue.text = `${Math.floor(value / 100)}%`;
  }
}
