import { EventName } from '#core/bus/EventName';
import { FramedView } from './FramedView';
import { LoginEventName } from './LoginEventName';
import { LoginManager } from './LoginManager';
import { NoticeText } from './NoticeText';

/** The bulletin at the login. */
export class FirstNoticeView extends FramedView {
  private gText: NoticeText;

  protected override configUI(): void {
    super.configUI();
    this.gImgTitle.source = 'login_json.notice_title_png';
    this.gText = this.gFrame.addChild(new NoticeText(580, 739, 500, 50));
    this.gText.position.set(4, 80);
  }

  override active(): void {
    super.active();
    this.fill();
  }

  protected override registerGlobalEventHandler(): void {
    this.appAddEventListener(LoginEventName.LOGIN_NOTICE_UPDATE, this.fill, this);
  }

  protected override removeGlobalEventHandler(): void {
    this.appRemoveEventListener(LoginEventName.LOGIN_NOTICE_UPDATE, this.fill, this);
  }

  protected override closed(): void {
    LoginManager.getInstance().readNotice();
    this.appDispatcher(EventName.OPEN_NOTICE_VIEW, false);
  }

  private fill(): void {
    const { gGetNoticeTitle, gGetNoticeText } = LoginManager.getInstance();
    this.gText.setTexts(gGetNoticeTitle, gGetNoticeText);
  }
}
