export {};

declare module '#core/bus/EventName' {
  interface BusData {
    /** Dispatched by the manager, not on the bus. */
    CAMPAIGNHALL_RED_TIP: undefined;
    CLOSE_CAMPAIGNHALL_VIEW: undefined;
    CLOSE_FUND_ACTIVITY_PANEL: undefined;
    CLOSE_KINGDOM_CELEBRATION_PANEL: undefined;
    CLOSE_SEASON_ACTIVITY_PANEL: undefined;
    CLOSE_WELFARE_HALL: undefined;
    GET_CAMPAIGNHALL_INFO: undefined;
    MERGE_TIME_GET_COMPLETE: undefined;
    /** Carries the entry's id. */
    OPEN_CAMPAIGNHALL_VIEW: number | undefined;
    OPEN_WELFARE_HALL: number | undefined;
    /** Carries the `CampaignType` of the page. */
    OPEN_KINGDOM_CELEBRATION_PANEL: number | undefined;
    OPEN_SEASON_ACTIVITY_PANEL: number | undefined;
    /** Carries the place in the strip, from 1. */
    OPEN_SERVER_ACTVITY: number | undefined;
    /** Carries the `CampaignType` whose red dot has gone out. */
    REFRESH_CAMPAIGNHALL_SELECT_TAB: number;
    /** Dispatched by the manager as well as on the bus. */
    UPDATE_CAMPAIGNHALL_INFO: undefined;
  }
}
