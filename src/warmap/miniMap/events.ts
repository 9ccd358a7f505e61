export {};

declare module '#core/bus/EventName' {
  interface BusData {
    /** Shows or hides the overview of the world over the minimaps. */
    OPEN_WORLD_MAP: boolean;
    /** The cities that `miniMapQuestions.cities` returns have changed. */
    UPDATA_COUNTRY_VIEW: undefined;
    OPEN_FAMOUS_CITY_VALUE_PANEL: undefined;
  }
}
