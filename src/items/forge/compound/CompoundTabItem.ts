/*
 * Draws one group's tab with its name, its selected picture and a red dot. It keeps no state of
 * the choice, so the window sets name, selection and dot from outside. The one thing it does by
 * itself is shrink the name while it is pressed.
 */
import type { Image } from '#core/picture/Image';
import { EngineTouchEvent } from '#engine/touch/EngineTouchEvent';
import { BaseContainer } from '#ui/base/BaseContainer';
import { RedTipsHelp } from '#ui/redTip/RedTipsHelp';
import type { Label } from '#ui/text/Label';

const PRESSED = 0.96;

/** A tab for a group of products. Its parent handles the taps. */
export class CompoundTabItem extends BaseContainer {
  gImgSelect: Image;
  gTxtName: Label;
  private readonly dots = new RedTipsHelp();

  constructor() {
    super('skins.compoundTabItem');
    const { TOUCH_BEGIN, TOUCH_MOVE, TOUCH_END, TOUCH_RELEASE_OUTSIDE } = EngineTouchEvent;
    this.addEventListener(TOUCH_BEGIN, () => this.gTxtName.scale.set(PRESSED));
    // A move ends the pressed look as well, so a drag that scrolls the list doesn't leave the name
    // small.
    for (const type of [TOUCH_MOVE, TOUCH_END, TOUCH_RELEASE_OUTSIDE])
      this.addEventListener(type, () => this.gTxtName.scale.set(1));
  }

  setData(name: string): void {
    this.gTxtName.htmlText = name;
  }

  set selected(value: boolean) {
    this.gImgSelect.visible = value;
  }

  setBubbleState(marked: boolean): void {
    if (marked) this.dots.showTipIcon(this, 115, 0);
    else this.dots.hideTipIcon(this);
  }
}
