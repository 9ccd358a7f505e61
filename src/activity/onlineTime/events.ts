export {};

declare module '#core/bus/EventName' {
  interface BusData {
    /** With the id of a reward of the list. */
    SEND_ONLINETIMEREWARD_REQ: number;
    UPDATE_ONLINE_AWARD_INFO: undefined;
    UPDATE_ONLINETIMETIP_ITEM: undefined;
  }
}
