export {};

declare module '#core/bus/EventName' {
  interface BusData {
    /** Carries a stage's id. */
    OPEN_RECHARGE_RANK_GET_REWARD_VIEW: number;
    OPEN_RANK_AWARD_PANEL: undefined;
    REQUEST_PAY_RANK_LIST: { rankId: number };
    REQUEST_PAY_RANK_DRAW: { rankId: number; stageId: number };
    /** `isShowName` is 1 to hide the player's name, despite its own name. */
    SET_IS_SHOW_NAME: { isShowName: number };
    GET_RECHARGE_RANK_ITEM: undefined;
    UPDATE_RECHARGE_RANK_AWARD_PANEL: undefined;
  }
}
