export {};

declare module '#core/bus/EventName' {
  interface BusData {
    /** Carries the id of a reward in the list. */
    SEND_ONLINETIMEREWARD_REQ: number;
    UPDATE_ONLINE_AWARD_INFO: undefined;
    UPDATE_ONLINETIMETIP_ITEM: undefined;
  }
}
