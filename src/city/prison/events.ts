import type { PropBaseMsgVo } from '#items/prop/messages';

export interface LoveResult {
  readonly ret: number;
  readonly id: number;
}

export interface CaptureResult extends LoveResult {
  readonly awardList: readonly PropBaseMsgVo[];
}

declare module '#core/bus/EventName' {
  interface BusData {
    OPEN_PRISON_PANEL: undefined;
    /** Carries the id of the hero who has been imprisoned. */
    OPEN_PRISON_CATCH_SUCCESS_PANEL: number;
    UPDATE_PRISON_PANEL: undefined;
    UPDATE_INTERROGATE_PANEL: undefined;
    /** Carries the prisoner's id. */
    EXPILE_INTERROGATE_RESULT: number;
    CAP_INTERROGATE_RESULT: CaptureResult;
    LOVE_INTERROGATE_RESULT: LoveResult;
  }
}
