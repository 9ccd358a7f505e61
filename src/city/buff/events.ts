/**
 * Adds the layout event to the bus's types, as one without data.
 */
declare module '#core/bus/EventName' {
  interface BusData {
    MAIN_CITY_BUFF_PANEL_LAYOUT_ITEMS: undefined;
  }
}
