import type { OperateActivityVo } from '../operate/OperateActivityVo';

declare module '#core/bus/EventName' {
  interface BusData {
    /** With the good that has been bought. */
    MID_AUTUMN_BUY_RETURN_SUCCESS: number;
    /** An award has been drawn: the light may run along the line on which the player stood. */
    MID_AUTUMN_LOTTERY_RETURN_VIEW: { readonly line: number };
    OPEN_MID_AUTUMN_SHOP_PANEL: OperateActivityVo;
    /** With one of `DrawPayment`. */
    REQUEST_MID_AUTUMN_LOTTERY: number;
    /** With the good that is wanted. */
    REQUEST_MID_AUTUMN_SHOP_BUY: number;
    REQUEST_MID_AUTUMN_STAGE_DRAW: { readonly id: number };
    UPDATE_MID_AUTUMN_BUBBLE: undefined;
    UPDATE_MID_AUTUMN_VIEW: undefined;
  }
}
