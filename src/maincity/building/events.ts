declare module '#core/bus/EventName' {
  interface BusData {
    GET_TREASURE_COMPOUNDING: number;
    OPEN_BEAUTY_HOME_PANEL: undefined;
    OPEN_CITY_WALL_DEFENSE_PANEL: undefined;
    OPEN_COMPOUND_PANEL: readonly [tab: number, detailedType?: number, equipId?: number] | undefined;
    OPEN_EQUIP_COMPOSE_PANEL: number | undefined;
    OPEN_EXPEDITION_PANEL: undefined;
    OPEN_HERO_UPGRADE_QUALITY_PANEL: { tabIndex: number; params?: readonly number[] } | undefined;
    OPEN_LOTTERY_PANEL: undefined;
    OPEN_PET_BUILDING_PANEL: undefined;
    OPEN_PRISON_PANEL: undefined;
    OPEN_RANDOM_SHOP_PANEL: undefined;
    OPEN_TREASURE_COMPOUND_SPEED_UP_PANEL: undefined;
    SEND_COUNTRY_HELP: { helpType: number; helpId: number };
    TREASURE_COMPOUNDING_UPDATE: undefined;
    UPDATE_BUILDING_WHARF_AWARD_TIME: undefined;
    UPDATE_MAIN_CITY_BUILDING_UPGRADE_ITEM: number;
  }
}
