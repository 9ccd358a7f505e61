export {};

declare module '#core/bus/EventName' {
  interface BusData {
    REQUEST_MONOPLOY_DO: undefined;
    REQUEST_MONOPLOY_STAGE_AWARD: { id: number };
    /** Carries a stage's id. */
    OPEN_MONOPLOY_STAGE_AWARD_PANEL: number;
    /** `newPos` is the number that the dice shows. */
    UPDATE_MONOPLOY_MAN_POS: { newPos: number };
    UPDATE_MONOPLOY_PANEL_VIEW: undefined;
    UPDATE_MONOPLOY_AWARD_VIEW: undefined;
    UPDATE_MONOPLOY_BUBBLE: undefined;
  }
}
