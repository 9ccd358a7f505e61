/*
 * Types the two bus events of a chance meeting, and the outcome that the second one carries.
 */
import type { PropRewardMsgVo } from '#items/prop/messages';

export interface RandEventOutcome {
  /** A `RandEventResult`. */
  readonly ret: number;
  readonly awardList: readonly PropRewardMsgVo[];
}

declare module '#core/bus/EventName' {
  interface BusData {
    OPEN_RAND_EVENT_PANEL: undefined;
    OPERATE_RAND_EVENT_RETURN: RandEventOutcome;
  }
}
