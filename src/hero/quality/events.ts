declare module '#core/bus/EventName' {
  interface BusData {
    HERO_UPGRADE_QUALITY_REQUEST: undefined;
    HERO_UPGRADE_QUALITY_SELECT_SKILL_UPDATE: undefined;
    HERO_UPGRADE_QUALITY_SELECT_SOUL_UPDATE: undefined;
    HERO_UPGRADE_QUALITY_SUCCESS: undefined;
    /** The parameters for the quality page are a hero's id and his next quality. */
    OPEN_HERO_UPGRADE_QUALITY_PANEL: { tabIndex: number; params?: readonly number[] } | undefined;
  }
}
