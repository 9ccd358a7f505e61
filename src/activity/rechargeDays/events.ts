export {};

declare module '#core/bus/EventName' {
  interface BusData {
    ACC_DAY_GIFT_UPDATE: undefined;
    /** Carries the tier's number of days. */
    SEND_ACC_DAY_ITEM_CMD: number;
  }
}
