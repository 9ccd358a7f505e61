import type { LimitedTimeRewardEntryMsgVo } from './messages';

declare module '#core/bus/EventName' {
  interface BusData {
    CLOSE_LIMITED_TIME_REWARD_PANEL: undefined;
    OPEN_LIMITED_TIME_REWARD_PANEL: undefined;
    /** These three are dispatched by the manager, not on the bus. */
    INIT_LIMITED_TIME_REWARD_DATA: undefined;
    UPDATE_LIMITED_TIME_REWARD_BUBBLE: [entryType: number, isLit: boolean];
    UPDATE_LIMITED_TIME_REWARD_DATA: LimitedTimeRewardEntryMsgVo;
  }
}
