declare module '#core/bus/EventName' {
  interface BusData {
    CAPITALATE_VIEW_CHANGE_SHOW: boolean;
    GET_UPGRADE_AWARD: undefined;
    /** All windows were closed before the player had seen the level-up of his city. */
    MAIN_CITY_RISE_UNSEEN: undefined;
    MAIN_CITY_UPGRADE_LEVEL: number;
    OPEN_MAIN_CITY_UPGRADE_PANEL: undefined;
    SEND_CHARGE_MAINCITY: undefined;
  }
}
