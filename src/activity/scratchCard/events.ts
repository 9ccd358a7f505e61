import type { OperateActivityVo } from '../operate/OperateActivityVo';

declare module '#core/bus/EventName' {
  interface BusData {
    /** There are new cards. */
    GUA_GUA_LE_RESET_RETURN: undefined;
    /** With the good that has been bought. */
    GUA_GUA_LE_RETURN_SUCCESS: number;
    OPEN_AWARD_RECORD_TIP_PANEL: undefined;
    OPEN_GUA_GUA_LE_SHOP_PANEL: OperateActivityVo;
    /** With the good that is wanted. */
    REQUEST_BUY_GUA_GUA_LE_ITEM: number;
    REQUEST_GET_BIG_AWARD: undefined;
    /** With the position of a card, or `ALL_CARDS`. */
    REQUEST_GUA_GUA_LE_DRAW: number;
    RESET_GUA_GUA_LE_DATA: undefined;
    UPDATE_GUA_GUA_LE_BUBBLE: undefined;
    UPDATE_GUA_GUA_LE_VIEW: undefined;
  }
}
