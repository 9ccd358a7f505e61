/*
 * Draws the tab of one suit: its name, its selected look and its red dot. The name is taken from
 * the first treasure listed for the suit and read once, in the constructor, so a suit with an
 * empty list gets an empty label.
 */
import type { Image } from '#core/picture/Image';
import { BaseContainer } from '#ui/base/BaseContainer';
import { RedTipsHelp } from '#ui/redTip/RedTipsHelp';
import type { Label } from '#ui/text/Label';
import { CompoundManager } from '../CompoundManager';

/** A tab for a suit of treasures. Its parent handles the taps. */
export class TreasureCompoundSuitTabItem extends BaseContainer {
  gImgSelect: Image;
  gTxtName: Label;
  private readonly dots = new RedTipsHelp();

  constructor(readonly suit: number) {
    super('skins.treasureCompoundSuitTabItem');
    this.gTxtName.text = CompoundManager.getInstance().getTreasureCompoundShowListBySuit(suit)[0]?.suitName ?? '';
  }

  set selected(value: boolean) {
    this.gImgSelect.visible = value;
    this.gTxtName.textColor = value ? 0xf0f0f1 : 0x9d8b71;
  }

  addBubble(): void {
    this.dots.showTipIcon(this, 122, 0);
  }

  removeBubble(): void {
    this.dots.hideTipIcon(this);
  }
}
