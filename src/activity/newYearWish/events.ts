export {};

declare module '#core/bus/EventName' {
  interface BusData {
    /** Claims the award of a stage. */
    REQUEST_NEW_YEAR_WISH: { readonly id: number };
    REQUEST_WISH_SELECT_AWARD: { readonly id: number; readonly tid: number; readonly count: number };
    /** Makes the wish, after which no award can be changed. */
    SURE_REQUEST_WISH: undefined;
    /** Carries the stage whose award is to be chosen. */
    OPEN_NEW_YEAR_WISH_SELECT_PANEL: number;
    UPDATE_NEW_YEAR_WISH_PANEL: undefined;
    UPDATE_NEW_YEAR_WISH_BUBBLE: undefined;
  }
}
