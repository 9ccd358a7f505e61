export {};

declare module '#core/bus/EventName' {
  interface BusData {
    /** May carry one of `MailPanelTabType`; else the first tab with news is shown. */
    SHOW_MAIL_PANEL: number | undefined;
    CLOSE_MAIL_PANEL: undefined;
  }
}
