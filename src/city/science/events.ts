/**
 * Adds the science events to the bus's payload types; the empty export makes this a module, so
 * `BusData` is extended.
 */
export {};

declare module '#core/bus/EventName' {
  interface BusData {
    OPEN_SCIENCE_DETAILS_VIEW: number;
    OPEN_SCIENCE_VIEW: undefined;
    OPEN_UPLV_SUCCESS_VIEW: { iconUrl: string; name: string; curLv: number; nextLv: number };
    /** `type` is a `ResearchType`. */
    SEND_SCIENCE_UPGRADE: { scienceID: number; type: number };
  }
}
