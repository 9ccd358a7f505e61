import { LanguageUtil } from '#core/text/LanguageUtil';
import { AwardListPanel } from '../drawShared/AwardListPanel';
import { GuaGuaLeManager } from './GuaGuaLeManager';

const TEXT_RECORD = 996256;

/** All awards that the player has won with scratch cards. */
export class GuaGuaLeAwardRecordTip extends AwardListPanel {
  override active(): void {
    super.active();
    this.showAwards(LanguageUtil.getLanguage(TEXT_RECORD), GuaGuaLeManager.getInstance().getAccAwardList());
  }
}
