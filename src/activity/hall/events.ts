export {};

declare module '#core/bus/EventName' {
  interface BusData {
    /** On the manager. */
    CAMPAIGNHALL_RED_TIP: undefined;
    CLOSE_CAMPAIGNHALL_VIEW: undefined;
    CLOSE_FUND_ACTIVITY_PANEL: undefined;
    CLOSE_KINGDOM_CELEBRATION_PANEL: undefined;
    CLOSE_SEASON_ACTIVITY_PANEL: undefined;
    CLOSE_WELFARE_HALL: undefined;
    GET_CAMPAIGNHALL_INFO: undefined;
    MERGE_TIME_GET_COMPLETE: undefined;
    /** With the entry's id. */
    OPEN_CAMPAIGNHALL_VIEW: number | undefined;
    OPEN_WELFARE_HALL: number | undefined;
    /** With the `CampaignType` of the page. */
    OPEN_KINGDOM_CELEBRATION_PANEL: number | undefined;
    OPEN_SEASON_ACTIVITY_PANEL: number | undefined;
    /** With the place in the strip, from 1. */
    OPEN_SERVER_ACTVITY: number | undefined;
    /** The `CampaignType` whose dot went out. */
    REFRESH_CAMPAIGNHALL_SELECT_TAB: number;
    /** On the manager, and on the bus. */
    UPDATE_CAMPAIGNHALL_INFO: undefined;
  }
}
