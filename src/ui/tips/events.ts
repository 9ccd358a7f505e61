/*
 * Adds these events to `BusData`, so that the type of the data that goes with each event name is
 * declared beside the tips. It holds only types.
 */
import type { PropVo } from '#items/prop/PropVo';
import type { TipsOptions } from './tipsOf';

declare module '#core/bus/EventName' {
  interface BusData {
    CLOSE_MAP_LEVY_PANEL: undefined;
    MESSAGE_SHOW_GET_PROP: { tid: number; count: number };
    OPEN_GIFT_SELECT_PANEL: { tid: number; num: number };
    TIPS_GOODS_GET_WAY: { id: number };
    TIPS_SHOW_GOODS_TIPS_BY_TID: number | { tid: number; count?: number };
    TIPS_SHOW_GOODS_TIPS_BY_VO: PropVo;
    TIPS_SHOW_PROP_TIPS_BY_VO: { vo: PropVo } & TipsOptions;
    TIPS_SHOW_RULES_PANEL: { id: number; content?: string };
  }
}
