export {};

declare module '#core/bus/EventName' {
  interface BusData {
    /** With a stage's id. */
    OPEN_RECHARGE_RANK_GET_REWARD_VIEW: number;
    OPEN_RANK_AWARD_PANEL: undefined;
    REQUEST_PAY_RANK_LIST: { rankId: number };
    REQUEST_PAY_RANK_DRAW: { rankId: number; stageId: number };
    /** 1 hides the player's name. */
    SET_IS_SHOW_NAME: { isShowName: number };
    GET_RECHARGE_RANK_ITEM: undefined;
    UPDATE_RECHARGE_RANK_AWARD_PANEL: undefined;
  }
}
