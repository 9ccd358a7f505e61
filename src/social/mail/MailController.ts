/*
 * Links the letters with the bus and the server. Events on the bus open or close the window or
 * become requests on the socket, while messages from the server go to `MailManager`, which stores
 * the change and informs the views. The handlers for requests change no letters themselves:
 * deleted letters and taken gifts are recorded when the server's message arrives.
 */
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { SystemIconID } from '#core/const/SystemIconID';
import { Message } from '#ui/message/Message';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { MailManager } from './MailManager';
import type { MailPanel } from './MailPanel';
import {
  C_MAIL_DELETE,
  C_MAIL_EXTRACT,
  C_MAIL_READ,
  M_MAIL_ADD,
  M_MAIL_DELETE,
  M_MAIL_EXTRACT,
  M_MAIL_LIST,
} from './messages';

const TEXT_NOT_TAKEN = 7607101;

const mail = () => MailManager.getInstance();

export class MailController extends Controller {
  private panel: MailPanel | null = null;

  override listNotification(): void {
    // Without a tab, -1 leaves the choice to `MailPanel.showPanel`.
    this.addEventListener(EventName.SHOW_MAIL_PANEL, ({ data }) => this.show(data || -1));
    this.addEventListener(EventName.BOTTOM_ICON_CLICK, ({ data }) => {
      if (data === SystemIconID.MAIL_ICON) this.show(-1);
    });
    this.addEventListener(EventName.CLOSE_MAIL_PANEL, () => this.panel?.close());
    const { socket } = this;
    this.addEventListener(EventName.MAIL_SEND_READ_CMD, ({ data }) => socket.request(C_MAIL_READ, { mailIds: data }));
    this.addEventListener(EventName.MAIL_SEND_DELETE_CMD, ({ data }) =>
      socket.request(C_MAIL_DELETE, { mailIds: data }),
    );
    this.addEventListener(EventName.MAIL_SEND_GET_ATTACHMENT, ({ data }) =>
      socket.request(C_MAIL_EXTRACT, { mailIds: data }),
    );
  }

  override registerMsgHandler(): void {
    const { socket } = this;
    socket.addMsgListener(M_MAIL_LIST, ({ mailDataList }) => mail().updateMailList(mailDataList));
    socket.addMsgListener(M_MAIL_ADD, ({ newMailData }) => mail().addNewMailDictData(newMailData));
    socket.addMsgListener(M_MAIL_DELETE, ({ mailIds }) => mail().deleteMailDataById(mailIds));
    // A `getState` of 0 means that the gifts were given. With any other value the letters stay as
    // they are, so the gifts can be requested again.
    socket.addMsgListener(M_MAIL_EXTRACT, ({ getState, mailIds }) => {
      if (getState.value === 0) mail().updateMailGetState(mailIds);
      else Message.say(TEXT_NOT_TAKEN);
    });
  }

  /** The letters arrive before the game's start, when there is no HUD yet. So the red dot is set here. */
  override gameStartCallBack(): void {
    mail().updateMailTipsIcon();
  }

  /**
   * Without the reference, CLOSE_MAIL_PANEL does nothing until `show` has run again.
   */
  override clear(): void {
    this.panel = null;
  }

  private show(tab: number): void {
    this.panel = PopPanelManager.creatPanel('mail.MailPanel');
    this.panel?.showPanel(tab);
  }
}
