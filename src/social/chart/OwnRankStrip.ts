import { LanguageUtil } from '#core/text/LanguageUtil';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { Label } from '#ui/text/Label';

const TEXT_PLACE = 7607201;
const TEXT_UNRANKED = 7607202;

/** The strip with the player's own place, below a ranking. It is 64 high. */
export class OwnRankStrip extends BaseContainer {
  gTxtPlace: Label;
  gTxtValue: Label;

  constructor() {
    super('skins.OwnRankStrip');
  }

  /** `place` is 0 if the player isn't ranked. The texts are markup. `words` replaces the usual text about the place. */
  show(place: number, value = '', words?: string): void {
    this.gTxtPlace.htmlText = words ?? LanguageUtil.getLanguage(place > 0 ? TEXT_PLACE : TEXT_UNRANKED, place);
    this.gTxtValue.htmlText = value;
  }
}
