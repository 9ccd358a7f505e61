import type { MailVo } from './MailVo';

declare module '#core/bus/EventName' {
  interface BusData {
    /** Carries a `MailPanelTabType`. Without one, the first tab with something new is shown. */
    SHOW_MAIL_PANEL: number | undefined;
    CLOSE_MAIL_PANEL: undefined;
    /** These three carry the ids of letters. */
    MAIL_SEND_READ_CMD: number[];
    MAIL_SEND_DELETE_CMD: number[];
    MAIL_SEND_GET_ATTACHMENT: number[];
    UPDATE_MAIL_TIPS_ICON: undefined;
    /** These three are dispatched by `MailManager`, not on the bus. */
    ADD_NEW_MAIL: MailVo;
    UPDATE_MAIL_ATTACHMENT: readonly MailVo[];
    MAIL_DELETE_UPDATE: readonly number[];
  }
}
