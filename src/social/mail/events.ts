import type { MailVo } from './MailVo';

declare module '#core/bus/EventName' {
  interface BusData {
    /** May carry one of `MailPanelTabType`; else the first tab with news is shown. */
    SHOW_MAIL_PANEL: number | undefined;
    CLOSE_MAIL_PANEL: undefined;
    /** The ids of letters, as the next two. */
    MAIL_SEND_READ_CMD: number[];
    MAIL_SEND_DELETE_CMD: number[];
    MAIL_SEND_GET_ATTACHMENT: number[];
    UPDATE_MAIL_TIPS_ICON: undefined;
    /** Of `MailManager`, as the next two. */
    ADD_NEW_MAIL: MailVo;
    UPDATE_MAIL_ATTACHMENT: readonly MailVo[];
    MAIL_DELETE_UPDATE: readonly number[];
  }
}
