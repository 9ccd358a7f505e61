import { LanguageUtil } from '#core/text/LanguageUtil';
import { PopTabView } from '#ui/base/PopTabView';
import { BeautyTipsManager } from '#ui/tips/BeautyTipsManager';

const TEXT_NO_LETTERS = 1000203;

/** The page of letters, of which none arrive yet. @awaits mail */
export class MailTabView extends PopTabView {
  override active(): void {
    super.active();
    BeautyTipsManager.showTips(this, LanguageUtil.getLanguage(TEXT_NO_LETTERS), 159, 320);
  }

  override deActive(): void {
    super.deActive();
    BeautyTipsManager.hiddenTips(this);
  }
}
