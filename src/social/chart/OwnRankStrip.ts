import { LanguageUtil } from '#core/text/LanguageUtil';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { Label } from '#ui/text/Label';

const TEXT_PLACE = 7607201;
const TEXT_UNRANKED = 7607202;

/** Where the player himself stands, below a ranking. It is 64 high. */
export class OwnRankStrip extends BaseContainer {
  gTxtPlace: Label;
  gTxtValue: Label;

  constructor() {
    super('skins.OwnRankStrip');
  }

  /** Place 0 is not ranked; the texts are markup. `words` take the place of what is otherwise said of the place. */
  show(place: number, value = '', words?: string): void {
    this.gTxtPlace.htmlText = words ?? LanguageUtil.getLanguage(place > 0 ? TEXT_PLACE : TEXT_UNRANKED, place);
    this.gTxtValue.htmlText = value;
  }
}
