import type { LimitedTimeExchangeVo } from './LimitedTimeExchangeManager';

declare module '#core/bus/EventName' {
  /** `index` is the index of a good. */
  interface BusData {
    BUY_LIMITED_TIME_SHOP: { index: number; times: number };
    /** `times` counts all purchases of the good so far. */
    GET_LIMITED_TIME_SHOP_SUCCESS: { index: number; times: number };
    LIMITED_TIME_SHOP_UPDATE: undefined;
    OPEN_LIMITED_TIME_SHOP_BUY_VIEW: LimitedTimeExchangeVo;
    OPEN_LIMITED_TIME_SHOP_VIEW: undefined;
  }
}
