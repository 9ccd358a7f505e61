import type { OperateActivityVo } from '../operate/OperateActivityVo';

declare module '#core/bus/EventName' {
  interface BusData {
    OPEN_ROMANTIC_NORMAL_AWARD_PRE_PANEL: undefined;
    OPEN_ROMANTIC_QIXI_SHOP: OperateActivityVo;
    OPEN_ROMANTIC_SELECT_AWARD_PANEL: undefined;
    OPEN_ROMANTIC_STAGE_AWARD_PANEL: undefined;
    /** Carries a `DrawKind`. */
    REQUEST_ROMANTIC_LOTTERY: number;
    REQUEST_ROMANTIC_REFRESH: undefined;
    /** Carries the id of the good. */
    REQUEST_ROMANTIC_SHOP_BUY: number;
    REQUEST_ROMANTIC_STAGE_DRAW: { readonly id: number };
    /** The answer to a draw has arrived, but the won cells aren't marked yet. */
    ROMANTIC_QIXI_LOTTERY_RETURN: undefined;
    /** Carries the ids of the awards chosen from each pool. */
    ROMANTIC_SELF_SELECT_AWARD: { readonly danList: readonly number[]; readonly duoList: readonly number[] };
    /** Carries the id of the good that was bought. */
    ROMANTIC_SHOP_BUY_RETURN_SUCCESS: number;
    UPDATE_ROMANTIC_QIXI_BUBBLE: undefined;
    UPDATE_ROMANTIC_QIXI_VIEW: undefined;
  }
}
