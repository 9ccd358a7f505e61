/*
 * Shows a resource's name as a tab that looks different when selected and shrinks its title under
 * a finger. The owner sets `selected`; the constructor leaves the look as the skin has it.
 */
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { EngineTouchEvent } from '#engine/touch/EngineTouchEvent';
import { followFinger } from '#engine/touch/followFinger';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { Label } from '#ui/text/Label';
import { ResourceGetConst } from './ResourceGetConst';

const SELECTED_COLOUR = 0xd6cead;
const COLOUR = 0x9d8b71;
const PRESSED_SCALE = 0.96;

/** The tab of a resource. */
export class ResourceGetTabItem extends BaseContainer {
  gImgSelect: Image;
  gImgLine: Image;
  gTxtTitle: Label;

  constructor(readonly type: number) {
    super('skins.resourceGetTabItem');
    this.gTxtTitle.text = LanguageUtil.getLanguage(ResourceGetConst.RESOURCE_NAME_LANGUAGE_ID[type]);
    // The tab itself takes the touches, not the pictures and the label in it.
    this.touchChildren = false;
    this.touchArea = true;
    this.addEventListener(EngineTouchEvent.TOUCH_BEGIN, this.press, this);
  }

  set selected(value: boolean) {
    this.gImgSelect.visible = value;
    this.gImgLine.visible = !value;
    this.gTxtTitle.textColor = value ? SELECTED_COLOUR : COLOUR;
  }

  private press({ touchPointID }: EngineTouchEvent): void {
    // Without a stage the finger can't be followed, and nothing would set the title back to full
    // size.
    if (!this.stage) return;
    this.gTxtTitle.scale.set(PRESSED_SCALE);
    followFinger(this.stage, touchPointID, () => this.gTxtTitle.scale.set(1));
  }
}
