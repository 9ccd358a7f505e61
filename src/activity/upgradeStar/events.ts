export {};

declare module '#core/bus/EventName' {
  interface BusData {
    REQUEST_GOD_HERO_STAR_UPGRADE_RANK_LIST: undefined;
    REQUEST_GOD_HERO_STAR_UPGRADE_DRAW: { id: number };
    /** Carries a box's id. */
    OPEN_GOD_HERO_STAR_UPGRADE_STAGE_AWARD_PANEL: number;
    OPEN_GOD_HERO_STAR_UPGRADE_RANK_AWARD_PANEL: undefined;
    /** The boxes, the player's stars or the ranking have changed. */
    UPDATE_GOD_HERO_STAR_UPGRADE_BUBBLE: undefined;
  }
}
