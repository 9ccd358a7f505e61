import { LanguageUtil } from '#core/text/LanguageUtil';
import { AwardListPanel } from '../drawShared/AwardListPanel';
import { GuaGuaLeManager } from './GuaGuaLeManager';

const TEXT_RECORD = 996256;

/** All that the cards have brought so far. */
export class GuaGuaLeAwardRecordTip extends AwardListPanel {
  override active(): void {
    super.active();
    this.showAwards(LanguageUtil.getLanguage(TEXT_RECORD), GuaGuaLeManager.getInstance().getAccAwardList());
  }
}
