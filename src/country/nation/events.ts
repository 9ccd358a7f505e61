import type { OfficalInfoVo } from './OfficalInfoVo';

declare module '#core/bus/EventName' {
  interface BusData {
    // Events about changes.
    DELETE_COUNTRY_HELP_ITEM: undefined;
    MERGE_CAMP_INFO_UPDATE: undefined;
    UPDATA_HONOUR_STEP_AWARD: undefined;
    UPDATA_OFFICE_CALL_BACK_INFO: undefined;
    UPDATA_OFFICE_USE_TIMES_INFO: undefined;
    UPDATE_COUNTRY_BUILD_INFO: undefined;
    UPDATE_COUNTRY_GIFT: undefined;
    UPDATE_COUNTRY_LOG: undefined;
    UPDATE_COUNTRY_NUM: undefined;
    UPDATE_VOTE_VIEW: undefined;
    /** Carries 1 if a button in the nation's window has just got a red dot. */
    COUNTRY_RED_ICON: number;

    // Events that ask the server for something.
    FIRE_OFFICAL: OfficalInfoVo;
    GET_COUNTRY_RANK_RAWARD: number;
    GET_COUNTRY_TASK_AWARD: number;
    /** Asks for the nation's cities. When they arrive, `UPDATA_COUNTRY_VIEW` is sent. */
    GET_DATA: undefined;
    GET_HONOUR_RANK: number;
    ORDER_OFFICAL: { id: number; name: string };
    SEND_CHANGE_COUNTRY: number;
    SEND_VOTE_REQ: string;
    SEND_VOTEINFO_REQ: undefined;
    UPDATE_NOTICE: string;

    // Events that open or close windows.
    CLOSE_COUNTRY_TASK_VIEW: undefined;
    CLOSE_COUNTRY_VIEW: undefined;
    OPEN_CAMP_RENAME_PANEL: undefined;
    OPEN_CHANGE_COUNTRY_PANEL: undefined;
    OPEN_COUNTRY_BUILD_VIEW: undefined;
    OPEN_COUNTRY_GIFT_VIEW: undefined;
    OPEN_COUNTRY_HELP_VIEW: undefined;
    OPEN_COUNTRY_LOG_PANEL: undefined;
    OPEN_COUNTRY_TASK_PANEL: undefined;
    OPEN_FIRE_PANEL: OfficalInfoVo;
    OPEN_HONOUR_BOX: undefined;
    OPEN_HONOUR_PANEL: undefined;
    OPEN_NOBILITY_VIEW: undefined;
    OPEN_OFF_RIGHT_PANEL: undefined;
    OPEN_OFFICAL_PANEL: undefined;
    OPEN_ORDER_PANEL: OfficalInfoVo;
    OPEN_VOTE_PANEL: undefined;
    /** Carries the page: 0 for the nation's wars, 1 for the strongest kingdom. */
    OPEN_COUNTRY_WAR_PANEL: number;
  }
}
