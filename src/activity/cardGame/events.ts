/**
 * Types the card game's bus events. Views send the REQUEST and OPEN ones to the controller, and
 * the manager sends the UPDATE ones back to the views.
 */
export {};

declare module '#core/bus/EventName' {
  interface BusData {
    REQUEST_CARD_GAME_START: undefined;
    REQUEST_CARD_GAME_ADD: undefined;
    REQUEST_CARD_GAME_FINISH: undefined;
    /**
     * The object is passed on as the fields of C_AA_CARDGAME_STAGE_DRAW, so its key has to be the
     * command's `id`.
     */
    REQUEST_CARD_GAME_STAGE_AWARD: { id: number };
    REQUEST_CARD_GAME_TASK_AWARD: { taskId: number };
    /** Carries a stage's id. */
    OPEN_CARD_GAME_STAGE_AWARD_PANEL: number;
    OPEN_CARD_GAME_LEVEL_AWARD_SHOW_PANEL: undefined;
    UPDATE_CARD_GAME_TASK_LIST: undefined;
    UPDATE_CARD_GAME_MAIN_VIEW: undefined;
    UPDATE_GAME_CARD_BUBBLE: undefined;
  }
}
