export {};

// Where the data is only a number, it is a city's id.
declare module '#core/bus/EventName' {
  interface BusData {
    CLOSE_ZHENGBA_BATTLE_CITY_INFO_PANEL: undefined;
    OPEN_ZHENGBA_BATTLE_CITY_BATTLE_LOG_PANEL: number;
    REMOVE_ZHENGBA_CITYBATTLE_HEAD_INFO: number;
    SHOW_ZHENGBA_CITYBATTLE_HEAD_INFO: number;
    /** There is a newer report, which the city's running video should show next. */
    ZHENGBA_ARMY_REPORT_CALLBACK: number;
    ZHENGBA_BATTLE_CITY_ARMY_LIST_UDPATE: undefined;
    ZHENGBA_BATTLE_CITY_BATTLE_LOG_UPDATE: number;
    ZHENGBA_BATTLE_CITY_COUNTER_UPDATE: undefined;
    ZHENGBA_BATTLE_CITY_LOG_LIST_UPDATE: undefined;
    ZHENGBA_BATTLE_CITY_REPORT_UPDATE: { cityId: number };
  }
}
