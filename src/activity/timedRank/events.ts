/*
 * Adds five event names to the bus's type map: two carry a contest's hall entry, three carry no
 * data.
 */
import type { CampaignHallVo } from '../hall/CampaignHallVo';

declare module '#core/bus/EventName' {
  interface BusData {
    OPEN_CAMPAIGN_TIME_RANk_LIST_PANEL: CampaignHallVo;
    OPEN_CAMPAIGN_TIME_RANk_PRIZE_PANEL: CampaignHallVo;
    UPDATE_CAMPAIGN_TIME_RANk_LIST: undefined;
    UPDATE_CAMPAIGN_TIME_RANk_PRIZE: undefined;
    UPDATE_CAMPAIGN_TIME_RANk_PRIZE_RED: undefined;
  }
}
