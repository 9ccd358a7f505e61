/*
 * Fills the inherited property tips with the attributes that it is given, or with a "nothing yet"
 * title if there are none.
 */
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { AttMsgVo } from '../att/messages';
import { HeroProertyTips } from '../skill/HeroProertyTips';

const TEXT_NOTHING_YET = 1000182;
const TEXT_TITLE = 1000183;
const TEXT_FOR_ALL = 1000184;
const LEAST_HEIGHT = 124;

/** Shows the sum of what the collection gives every hero. */
export class HeroFormationProertyTips extends HeroProertyTips {
  show(attributes: readonly AttMsgVo[]): void {
    const { getLanguage } = LanguageUtil;
    if (attributes.length) this.setTitleDesc(getLanguage(TEXT_TITLE), getLanguage(TEXT_FOR_ALL));
    else this.setTitleDesc(getLanguage(TEXT_NOTHING_YET), '');
    this.updatePropertys(attributes, true);
    // The height is read after the attributes are filled in. A background of 90 grows to 124, one
    // of 300 stays, and the tips take the same height.
    this.gTipsBg.height = Math.max(LEAST_HEIGHT, this.gTipsBg.height);
    this.setSize(this.width, this.gTipsBg.height);
    this.open();
  }
}
