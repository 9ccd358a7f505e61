import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { SystemIconID } from '#core/const/SystemIconID';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { WarfareManager } from '#warmap/army/WarfareManager';
import type { MailPanel } from './MailPanel';

export class MailController extends Controller {
  private panel: MailPanel | null = null;

  override listNotification(): void {
    this.addEventListener(EventName.SHOW_MAIL_PANEL, ({ data }) => this.show(data || -1));
    this.addEventListener(EventName.BOTTOM_ICON_CLICK, ({ data }) => {
      if (data === SystemIconID.MAIL_ICON) this.show(-1);
    });
    this.addEventListener(EventName.CLOSE_MAIL_PANEL, () => this.panel?.close());
  }

  /** The logs may have come before there was a HUD to put their dot on. */
  override gameStartCallBack(): void {
    WarfareManager.getInstance().refreshMainUIFightLogBubbleState();
  }

  override clear(): void {
    this.panel = null;
  }

  private show(tab: number): void {
    this.panel = PopPanelManager.creatPanel('mail.MailPanel');
    this.panel?.showPanel(tab);
  }
}
