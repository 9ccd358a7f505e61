/*
 * Adds the housekeeper's events to `BusData` by declaration merging: clicks carry a project item,
 * updates carry no data.
 */
import type { HousekeeperProjectItem } from './HousekeeperProjectItem';

declare module '#core/bus/EventName' {
  interface BusData {
    BUILD_ITEM_CLICK: HousekeeperProjectItem;
    HOUSEKEEPER_SETTING_UPDATE: undefined;
    HOUSEKEEPER_TYPE_LIST_UPDATE: undefined;
    RECRUIT_ITEM_CLICK: HousekeeperProjectItem;
    RESEARCH_ITEM_CLICK: HousekeeperProjectItem;
  }
}
