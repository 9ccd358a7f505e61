import { LanguageUtil } from '#core/text/LanguageUtil';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { Label } from '#ui/text/Label';
import { OWN_PLACE_TEXTS } from './field';

/** The name of an empty place. It has the same position as the place's view. */
export class EmbattleGroundItemView extends BaseContainer {
  gTxtName: Label;

  /** `place` counts from 1. The name is the one for the player's side. */
  constructor(place: number) {
    super('skins.embattleGroundItemView');
    this.touchEnabled = false;
    this.touchChildren = false;
    this.setText(LanguageUtil.getLanguage(OWN_PLACE_TEXTS[place - 1]));
  }

  setText(text: string): void {
    this.gTxtName.text = text;
  }

  setVisible(visible: boolean): void {
    this.visible = visible;
  }
}
