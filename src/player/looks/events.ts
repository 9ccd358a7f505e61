/**
 * Adds the events of the portrait and the looks to the bus. Apart from the one that opens the
 * window they carry no data, so listeners read the new state themselves.
 */
declare module '#core/bus/EventName' {
  interface BusData {
    CHANGE_MAIN_CITY_PLATE_SUCCESS: undefined;
    CHANGE_MAIN_CITY_SKIN_SUCCESS: undefined;
    CHANGE_TITLE_SUCCESS: undefined;
    CHANG_HEAD_FRAME_SUCCESS: undefined;
    CHANG_HEAD_SUCCESS: undefined;
    CHANG_TALK_FRAME_SUCCESS: undefined;
    /** Carries a tab, or nothing. */
    OPEN_ROLE_CHANGE_HEAD_VIEW: number | undefined;
    UPDATE_CHANG_HEAD_RED_TIPS: undefined;
    UPDATE_HEAD_FRAME: undefined;
    UPDATE_MAIN_CITY_PLATE: undefined;
    UPDATE_MAIN_CITY_SKIN: undefined;
    UPDATE_TALK_FRAME: undefined;
    UPDATE_TITLE: undefined;
  }
}
