import { LanguageUtil } from '#core/text/LanguageUtil';
import { PropGridListShowPanel } from '../drawShared/PropGridListShowPanel';
import { RomanticQiXiManager } from './RomanticQiXiManager';

const TEXT_TITLE = 996327;

/** The awards that fill up the board, with their chances. */
export class RomanticNormalAwardTip extends PropGridListShowPanel {
  showNormalAwards(): void {
    this.showPanel(LanguageUtil.getLanguage(TEXT_TITLE), RomanticQiXiManager.getInstance().getNormalAwardList());
  }
}
