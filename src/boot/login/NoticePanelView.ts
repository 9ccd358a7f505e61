/*
 * Fills a scrollable text with the bulletin that LoginManager holds, on activation and after each
 * update.
 */
import { BaseContainer } from '#ui/base/BaseContainer';
import { LoginEventName } from './LoginEventName';
import { LoginManager } from './LoginManager';
import { NoticeText } from './NoticeText';

/** The bulletin as a page inside another view. */
export class NoticePanelView extends BaseContainer {
  private readonly gText: NoticeText;

  /**
   * With the defaults, the text has a margin of (640 - 550) / 2 = 45 on either side.
   */
  constructor(width = 640, height = 800, textWidth = 550, contentY = 60) {
    super();
    this.gText = this.addChild(new NoticeText(width, height, textWidth, contentY));
  }

  override active(): void {
    super.active();
    this.listen(LoginEventName.LOGIN_NOTICE_UPDATE, this.fill);
    // The bulletin may have come before the event was listened to.
    this.fill();
  }

  private fill(): void {
    const { gGetNoticeTitle, gGetNoticeText } = LoginManager.getInstance();
    this.gText.setTexts(gGetNoticeTitle, gGetNoticeText);
  }
}
