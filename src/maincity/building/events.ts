/**
 * Adds the data types of three events to the bus.
 */
declare module '#core/bus/EventName' {
  interface BusData {
    SEND_COUNTRY_HELP: { helpType: number; helpId: number };
    UPDATE_BUILDING_WHARF_AWARD_TIME: undefined;
    UPDATE_MAIN_CITY_BUILDING_UPGRADE_ITEM: number;
  }
}
