/**
 * Adds the fund events and their payloads to `BusData`; `undefined` marks an event that carries no
 * data. The empty export makes this a module, so the declaration below extends the existing
 * interface.
 */
export {};

declare module '#core/bus/EventName' {
  interface BusData {
    BUILDING_FUND_REDICON: undefined;
    BUY_BUILDING_FUND_SUCCESS: undefined;
    BUY_LEVEL_UP_FUND: undefined;
    BUY_LEVEL_UP_FUND_SUCCESS: undefined;
    /** These carry the id of a row. */
    GET_BUILDING_FUND_REWARD: number;
    GET_LEVEL_UP_FUND_REWARD: number;
    LEVEL_UP_FUND_REDICON: undefined;
    OVER_FUND_ITEM_UPDATE: undefined;
    REQUEST_OVER_FUND_AWARD: { itemId: string; day: number };
    REQUEST_TOWER_INVEST_DRAW: { id: number };
    UPDATE_TOWER_INVEST_VIEW: undefined;
  }
}
