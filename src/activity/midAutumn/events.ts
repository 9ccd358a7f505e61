import type { OperateActivityVo } from '../operate/OperateActivityVo';

declare module '#core/bus/EventName' {
  interface BusData {
    /** Carries the id of the good that was bought. */
    MID_AUTUMN_BUY_RETURN_SUCCESS: number;
    /** An award has been drawn. The page plays its animation on `line`, where the player stood before the draw. */
    MID_AUTUMN_LOTTERY_RETURN_VIEW: { readonly line: number };
    OPEN_MID_AUTUMN_SHOP_PANEL: OperateActivityVo;
    /** Carries a `DrawPayment`. */
    REQUEST_MID_AUTUMN_LOTTERY: number;
    /** Carries the id of the good. */
    REQUEST_MID_AUTUMN_SHOP_BUY: number;
    REQUEST_MID_AUTUMN_STAGE_DRAW: { readonly id: number };
    UPDATE_MID_AUTUMN_BUBBLE: undefined;
    UPDATE_MID_AUTUMN_VIEW: undefined;
  }
}
