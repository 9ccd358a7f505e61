import type { OperateActivityVo } from '../operate/OperateActivityVo';

declare module '#core/bus/EventName' {
  interface BusData {
    OPEN_ROMANTIC_NORMAL_AWARD_PRE_PANEL: undefined;
    OPEN_ROMANTIC_QIXI_SHOP: OperateActivityVo;
    OPEN_ROMANTIC_SELECT_AWARD_PANEL: undefined;
    OPEN_ROMANTIC_STAGE_AWARD_PANEL: undefined;
    /** With one of `DrawKind`. */
    REQUEST_ROMANTIC_LOTTERY: number;
    REQUEST_ROMANTIC_REFRESH: undefined;
    /** With the good that is wanted. */
    REQUEST_ROMANTIC_SHOP_BUY: number;
    REQUEST_ROMANTIC_STAGE_DRAW: { readonly id: number };
    /** A draw has come back, and its cells aren't marked yet. */
    ROMANTIC_QIXI_LOTTERY_RETURN: undefined;
    /** With the ids from the two pools. */
    ROMANTIC_SELF_SELECT_AWARD: { readonly danList: readonly number[]; readonly duoList: readonly number[] };
    /** With the good that has been bought. */
    ROMANTIC_SHOP_BUY_RETURN_SUCCESS: number;
    UPDATE_ROMANTIC_QIXI_BUBBLE: undefined;
    UPDATE_ROMANTIC_QIXI_VIEW: undefined;
  }
}
