import { BaseMsg } from '#core/wire/BaseMsg';
import { Int8 } from '#core/wire/Int8';
import { SteadyCmd } from '#core/wire/SteadyCmd';

export const MailState = { UNREAD: 0, READ: 1, TAKEN: 2 } as const;

export class MailAttachmentMsgVo extends BaseMsg {
  templateId = 0;
  count = 0;
  /** The quality that decides the colour of the cell; 0 for the item's own. */
  propColor = new Int8();
}

export class MailListDataMsgVo extends BaseMsg {
  mailId = 0;
  mailTitle = '';
  sendTime = 0;
  attachmentList = [new MailAttachmentMsgVo()];
  /** 0: unread, 1: read, 2: the gifts have been taken. */
  state = new Int8();
  /** Markup from the server. */
  content = '';
}

export class M_MAIL_LIST extends BaseMsg {
  static readonly MSG = 46100;
  mailDataList = [new MailListDataMsgVo()];
}

export class M_MAIL_ADD extends BaseMsg {
  static readonly MSG = 46101;
  newMailData = new MailListDataMsgVo();
}

/** The server sends no answer. */
export class C_MAIL_READ extends SteadyCmd {
  static readonly CMD = 46102;
  mailIds: number[] = [];
}

export class C_MAIL_DELETE extends SteadyCmd {
  static readonly CMD = 46103;
  mailIds: number[] = [];
}

export class M_MAIL_DELETE extends BaseMsg {
  static readonly MSG = 46103;
  mailIds = [0];
}

export class C_MAIL_EXTRACT extends SteadyCmd {
  static readonly CMD = 46104;
  mailIds: number[] = [];
}

export class M_MAIL_EXTRACT extends BaseMsg {
  static readonly MSG = 46104;
  /** 0 for success. */
  getState = new Int8();
  mailIds = [0];
}
