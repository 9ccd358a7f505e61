import type { NationalDayLineStageVo } from './NationalDayManager';

declare module '#core/bus/EventName' {
  interface BusData {
    /** Carries the ids of the lanterns that a draw has lit. */
    NATIONAL_DAY_LOTTERY_RETURN_VIEW: readonly number[];
    OPEN_NATIONAL_DAY_SELECT_AWARD_PANEL: NationalDayLineStageVo;
    REQUEST_NATIONAL_DAY_LINE_AWARD_DRAW: { readonly id: number };
    /** `awardId` counts from 1. */
    REQUEST_NATIONAL_DAY_LINE_STAGE_DRAW: { readonly id: number; readonly awardId: number };
    /** `type` is one of `DrawKind`. */
    REQUEST_NATIONAL_DAY_LOTTERY: { readonly type: number };
    REQUEST_NATIONAL_DAY_STAGE_DRAW: { readonly id: number };
    UPDATE_NATIONAL_DAY_BUBBLE: undefined;
    UPDATE_NATIONAL_DAY_VIEW: undefined;
  }
}
