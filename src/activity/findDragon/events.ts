/**
 * Adds the race's events to BusData, so that their payloads are type-checked; the empty export
 * makes this a module, which the augmentation needs.
 */
export {};

declare module '#core/bus/EventName' {
  interface BusData {
    /** Carries a stage's id. */
    OPEN_FIND_DRAGON_RANK_GET_REWARD_VIEW: number;
    OPEN_FIND_DRAGON_RANK_AWARD_PANEL: undefined;
    REQUEST_FIND_DRAGON_RANK_LIST: { rankId: number };
    REQUEST_FIND_DRAGON_RANK_DRAW: { rankId: number; stageId: number };
    GET_FIND_DRAGON_RANK_ITEM: undefined;
    UPDATE_FIND_DRAGON_RANK_AWARD_PANEL: undefined;
  }
}
