import { ColorUtil } from '#core/color/ColorUtil';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { EngineTouchEvent } from '#engine/touch/EngineTouchEvent';
import { BaseContainer } from '../base/BaseContainer';
import type { SimpleButton } from '../button/SimpleButton';
import type { Label } from '../text/Label';

/**
 * A row for something that an upgrade needs. It shows what the player has, what is needed, and a button that leads to
 * what is missing.
 */
export abstract class RequireRow extends BaseContainer {
  gBgIcon: Image;
  gTxtName: Label;
  gTxtCount: Label;
  gBgRight: Image;
  gBtnGet: SimpleButton;

  constructor(buttonText: number) {
    super('skins.moneyConsumeItem');
    this.gBtnGet.label = LanguageUtil.getLanguage(buttonText);
    this.gBtnGet.addEventListener(EngineTouchEvent.TOUCH_TAP, this.onGetHandler, this);
    this.clear();
  }

  /** Shows the current state. */
  abstract update(): void;

  protected abstract onGetHandler(): void;

  override active(): void {
    super.active();
    this.update();
  }

  /** If something is missing and there is no way to get it (`hasWay`), a cross is shown instead of the button. */
  protected showState(count: string, met: boolean, hasWay = true): void {
    this.gTxtCount.text = count;
    this.gTxtCount.textColor = met ? ColorUtil.GREEN_NUM : ColorUtil.RED_NUM;
    this.gBgRight.source = met ? 'skin_icon_json.skin_icon_4_png' : 'skin_icon_json.skin_icon_54_png';
    this.gBgRight.visible = met || !hasWay;
    this.gBtnGet.visible = !met && hasWay;
  }

  protected clear(): void {
    this.gBgIcon.reset();
    this.gTxtName.text = '';
    this.gTxtCount.text = '';
    this.gBgRight.visible = false;
    this.gBtnGet.visible = false;
  }
}
