/**
 * Names the HUD's events in the bus's `BusData` interface, each with the type of the data it
 * carries, for type checking only. Events marked `undefined` are sent without data.
 */
declare module '#core/bus/EventName' {
  interface BusData {
    CITY_UPDATE: undefined;
    HIDE_MAIN_UI: undefined;
    /**
     * MainUIController also sends this itself, before it takes the HUD off the screen.
     */
    HIDE_PANDECT_VIEW: undefined;
    HIDE_ZHENGBA: undefined;
    MAINUI_COUNTRY_RED_ICON: undefined;
    MAP_WARNING_UPDATE: undefined;
    OPEN_CHOOSE_COUNTRY_PANEL: undefined;
    OPEN_COUNTRY_CITY_VIEW: number | undefined;
    OPEN_COUNTRY_VIEW: undefined;
    OPEN_FIGHTING_POWER_PANEL: undefined;
    OPEN_NEWCOMER_BUFF_PANEL: undefined;
    OPEN_POWER_BUY_VIEW: undefined;
    OPEN_ZHENGBA_SEASON_PANEL: undefined;
    REFRESH_MAIN_UI: undefined;
    REFRESH_MAIN_UI_HEAD_BUBBLE: undefined;
    /**
     * True is sent after the HUD has been put back on its layer, false after it has been taken
     * off.
     */
    REFRESH_WAR_ACTIVITY_ICON_VISIBLE: boolean;
    REMOVE_RIGHT_BOTTOM_ICON_BUBBLE: number;
    SHOW_MAIN_UI: undefined;
    SHOW_PANDECT_VIEW: undefined;
    SHOW_ROLE_MESSAGE: undefined;
    SHOW_ZHENGBA: undefined;
    SHOW_ZHENGBA_COMPLETE: undefined;
    UPDATE_COUNTRY_WARPRE_PANEL: undefined;
    UPDATE_DRAGON_ARTERY_BUBBLE: undefined;
    UPDATE_FRIEND_BUBBLE: undefined;
    UPDATE_MILITARYRANK_RED: undefined;
    UPDATE_PERSONAL_CARD_VIEW: undefined;
    UPDATE_SUPER_VIP_ICON: boolean;
    UPDATE_TALENT_TIPS: undefined;
    UPDATE_WEEKLY_CARD_VIEW: undefined;
    ZHENGBA_CALL_UP_ITEM_CON_REFRESH: undefined;
    ZHENGBA_CALL_UP_LIST_UPDATE: undefined;
    ZHENGBA_CAMERA_MOVE_TO_CAPITAL: undefined;
    ZHENGBA_SEASON_INFO_UPDATE: undefined;
    ZHENGBA_SEASON_STAGE_AWARD_UPDATE: undefined;
  }
}
