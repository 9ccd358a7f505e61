import type { OperateActivityVo } from '../operate/OperateActivityVo';

declare module '#core/bus/EventName' {
  interface BusData {
    /** Carries the id of the good that was bought. */
    DEEP_SEA_BUY_RETURN_SUCCESS: number;
    OPEN_DEEP_SEA_SHOP_PANEL: OperateActivityVo;
    /** `type` is one of `DrawKind`. */
    REQUEST_DEEP_SEA_LOTTERY: { readonly type: number };
    /** Carries the id of the good. */
    REQUEST_DEEP_SEA_SHOP_BUY: number;
    UPDATE_DEEP_SEA_BUBBLE: undefined;
    UPDATE_DEEP_SEA_VIEW: undefined;
  }
}
