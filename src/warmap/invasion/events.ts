declare module '#core/bus/EventName' {
  interface BusData {
    OPEN_NANBAN_INVASION_PANEL: undefined;
    OPEN_NANBAN_INVASION_RANK_PANEL: undefined;
    OPEN_NANBAN_INVASION_AWARD_PANEL: undefined;
    CLOSE_NANBAN_INVASION_AWARD_PANEL: undefined;
    /** One of `PropShopType`. */
    OPEN_NANBAN_SHOP_PANEL: number;
    REQUEST_NANBAN_INVASION_DATA: undefined;
    SEND_NANBAN_INVASION_GET_SCORE_AWARD: number;
    UPDATE_NANBAN_INVASION_DATA: undefined;
    NANBAN_INVASION_SCORE_AWARD_UPDATE: undefined;
    NANBAN_INVASION_RANK_UPDATE: undefined;
    /** The player has switched the red border on or off. */
    IS_SHOW_MAINCITY_EFFECT: undefined;
  }
}

export {};
