import { LanguageUtil } from '#core/text/LanguageUtil';
import { PropGridListShowPanel } from '../drawShared/PropGridListShowPanel';
import { RomanticQiXiManager } from './RomanticQiXiManager';

const TEXT_TITLE = 996327;

/** What the board is filled with, and how likely each of it is. */
export class RomanticNormalAwardTip extends PropGridListShowPanel {
  showNormalAwards(): void {
    this.showPanel(LanguageUtil.getLanguage(TEXT_TITLE), RomanticQiXiManager.getInstance().getNormalAwardList());
  }
}
