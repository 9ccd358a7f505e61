declare module '#core/bus/EventName' {
  interface BusData {
    CHANGE_IS_SHOW_VIP: { isShow: number };
    GET_VIP_GIFT: number;
    OPEN_SUPER_VIP_PANEL: undefined;
    /** May carry the level to show. */
    OPEN_VIP_PANEL: number | undefined;
    USER_VIP_LEVEL_UPDATE: undefined;
  }
}
