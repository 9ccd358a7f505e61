/*
 * Holds the letters and their gifts as the views use them, converted from the server's records,
 * and derives from `state` and the gifts what still needs the player's attention.
 */
import { type MailAttachmentMsgVo, type MailListDataMsgVo, MailState } from './messages';

export class MailAttachmentVo {
  templateId = 0;
  count = 0;
  propColor = 0;

  setData({ templateId, count, propColor }: MailAttachmentMsgVo): this {
    return Object.assign(this, { templateId, count, propColor: propColor.value });
  }
}

export class MailVo {
  mailId = 0;
  mailTitle = '';
  sendTime = 0;
  attachmentList: MailAttachmentVo[] = [];
  state: number = MailState.UNREAD;
  /** Markup from the server. */
  content = '';

  get isUnread(): boolean {
    return this.state === MailState.UNREAD;
  }

  get holdsGifts(): boolean {
    // Taken gifts stay in the list for display, so the state has to be checked too.
    return this.attachmentList.length > 0 && this.state !== MailState.TAKEN;
  }

  /** True if the letter has a red dot. */
  get isPending(): boolean {
    return this.isUnread || this.holdsGifts;
  }

  /**
   * Overwrites this object and returns it, so references to a known letter stay valid when a new
   * record arrives.
   */
  setData({ mailId, mailTitle, sendTime, attachmentList, state, content }: MailListDataMsgVo): this {
    this.attachmentList = attachmentList.map((record) => new MailAttachmentVo().setData(record));
    return Object.assign(this, { mailId, mailTitle, sendTime, content, state: state.value });
  }
}
