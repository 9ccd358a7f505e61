/*
 * Shows the bulletin's panel inside the inherited frame and marks the bulletin as read when the
 * window has closed.
 */
import { EventName } from '#core/bus/EventName';
import { FramedView } from './FramedView';
import { LoginManager } from './LoginManager';
import { NoticePanelView } from './NoticePanelView';

/** The window with the operator's bulletin at the login. */
export class FirstNoticeView extends FramedView {
  protected override configUI(): void {
    super.configUI();
    this.gImgTitle.source = 'login_json.notice_title_png';
    this.gFrame.addChild(new NoticePanelView(580, 739, 500, 50)).position.set(4, 80);
  }

  /**
   * Doesn't call the inherited method, so `CLOSED` isn't sent; `OPEN_NOTICE_VIEW` with false tells
   * it instead.
   */
  protected override closed(): void {
    LoginManager.getInstance().readNotice();
    this.appDispatcher(EventName.OPEN_NOTICE_VIEW, false);
  }
}
