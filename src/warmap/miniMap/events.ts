export {};

declare module '#core/bus/EventName' {
  interface BusData {
    /** Lays the overview of the world over the minimaps, or takes it away. */
    OPEN_WORLD_MAP: boolean;
    /** What `miniMapQuestions.cities` answers has changed. */
    UPDATA_COUNTRY_VIEW: undefined;
    OPEN_FAMOUS_CITY_VALUE_PANEL: undefined;
  }
}
