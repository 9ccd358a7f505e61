import { BaseContainer } from '#ui/base/BaseContainer';
import { LoginEventName } from './LoginEventName';
import { LoginManager } from './LoginManager';
import { NoticeText } from './NoticeText';

/** The bulletin as a page of another view. */
export class NoticePanelView extends BaseContainer {
  private gText: NoticeText;

  protected override configUI(): void {
    this.gText = this.addChild(new NoticeText(640, 800, 550, 60));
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

  private fill(): void {
    const { gGetNoticeTitle, gGetNoticeText } = LoginManager.getInstance();
    this.gText.setTexts(gGetNoticeTitle, gGetNoticeText);
  }
}
