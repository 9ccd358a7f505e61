export {};

declare module '#core/bus/EventName' {
  interface BusData {
    /** `tabIndex` is a `LotteryTabType`; without it the window opens on its first tab. */
    OPEN_LOTTERY_PANEL: { tabIndex: number } | undefined;
    /** Carries the wheel. */
    OPEN_LOTTERY_LOG_PANEL: number;
    /** Carries the wheel. */
    OPEN_LOTTERY_PRIVIEW_PANEL: number;
    /** `op_type` is 1 for one turn, 2 for ten. */
    SEND_LOTTERYDRAW_REQ: { type: number; op_type: number };
    REFRESH_LOTTERYDRAW: { type: number };
    REQ_LOTTERYDRAW_LOG: { type: number };
  }
}
