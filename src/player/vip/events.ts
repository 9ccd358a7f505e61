declare module '#core/bus/EventName' {
  interface BusData {
    CHANGE_IS_SHOW_VIP: { isShow: number };
    GET_VIP_GIFT: number;
    OPEN_SUPER_VIP_PANEL: undefined;
    /** Carries the level to show, or nothing. */
    OPEN_VIP_PANEL: number | undefined;
    USER_VIP_LEVEL_UPDATE: undefined;
  }
}
