import type { OperateActivityVo } from '../operate/OperateActivityVo';

declare module '#core/bus/EventName' {
  interface BusData {
    /** The player has got new cards. */
    GUA_GUA_LE_RESET_RETURN: undefined;
    /** Carries the id of the good that was bought. */
    GUA_GUA_LE_RETURN_SUCCESS: number;
    OPEN_AWARD_RECORD_TIP_PANEL: undefined;
    OPEN_GUA_GUA_LE_SHOP_PANEL: OperateActivityVo;
    /** Carries the id of the good. */
    REQUEST_BUY_GUA_GUA_LE_ITEM: number;
    REQUEST_GET_BIG_AWARD: undefined;
    /** Carries the position of a card, or `ALL_CARDS`. */
    REQUEST_GUA_GUA_LE_DRAW: number;
    RESET_GUA_GUA_LE_DATA: undefined;
    UPDATE_GUA_GUA_LE_BUBBLE: undefined;
    UPDATE_GUA_GUA_LE_VIEW: undefined;
  }
}
