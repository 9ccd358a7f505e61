/**
 * Adds events that carry no data to the bus's type map.
 */
declare module '#core/bus/EventName' {
  interface BusData {
    ENTER_FIGHT: undefined;
    ENTER_WARFARE_MAP_COMPLETE: undefined;
    ENTER_ZHENGBA_MAP: undefined;
    SHOWED_GUIDE_PRELUDE: undefined;
    SHOW_CITY_MAP_COMPLETE: undefined;
  }
}
