/*
 * Shows a fixed text from the language table in the common window frame, and reports on the bus
 * when it has been closed.
 */
import { EventName } from '#core/bus/EventName';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { FramedView } from './FramedView';
import { NoticeText } from './NoticeText';

const TEXT_SUITABILITY = 75;

/** The window that says for which ages the game is suitable. */
export class SuitTipView extends FramedView {
  protected override configUI(): void {
    super.configUI();
    this.gImgTitle.source = 'login_json.suit_tips_png';
    const text = this.gFrame.addChild(new NoticeText(588, 739, 500, 50));
    text.y = 80;
    text.setTexts('', LanguageUtil.getStaticLanguage(TEXT_SUITABILITY));
  }

  /**
   * The false tells listeners of the same event that the window is gone.
   */
  protected override closed(): void {
    this.appDispatcher(EventName.OPEN_SUIT_TIP_VIEW, false);
  }
}
