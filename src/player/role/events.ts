/**
 * Merges these names into the bus's `BusData` interface, which ties each event to the type of data
 * sent with it; `undefined` marks an event without data.
 */
declare module '#core/bus/EventName' {
  interface BusData {
    ARENA_COIN_CHANGE: undefined;
    DRAGON_ARTERY_COIN_CHANGE: undefined;
    EVENT_CALL_SDK_ROLEINFO_REPORT: number;
    OPEN_FIGHTING_POWER_TIPS: { fValue: number; fType: number };
    OVERLORD_COIN_CHANGE: undefined;
    PRODUCTION_RATE_UPDATE: undefined;
    SEASON_FEATS_CHANGE: undefined;
    SELF_POWER_BUY: number;
    SEND_CHOOSE_BEAUTY: number;
    SEND_PRODUCTION_RATE_CMD: undefined;
    UPDATE_CHOOSE_BEAUTY: undefined;
    UPDATE_FIGHTING_POWER_DIRECTLY: undefined;
    VIP_LEVEL_CHANGE: undefined;
  }
}
