export {};

declare module '#core/bus/EventName' {
  interface BusData {
    STRONGEST_KINGDOM_INFO_UPDATE: undefined;
    STRONGEST_KINGDOM_CAMP_RANK_UPDATE: undefined;
    STRONGEST_KINGDOM_SELECT_STAGE: undefined;
    /** This event and the next one carry the stage's id. */
    STRONGEST_KINGDOM_PRIVATE_UPDATE: number;
    STRONGEST_KINGDOM_CAMP_UPDATE: number;
    /** This event and the next one carry the goal's id. */
    STRONGEST_KINGDOM_PRIVATE_GET_SUCCESS: number;
    STRONGEST_KINGDOM_CAMP_GET_SUCCESS: number;
    STRONGEST_KINGDOM_STAGE_RANK_UPDATE: undefined;
    STRONGEST_KINGDOM_RANK_UPDATE: undefined;

    OPEN_STRONGEST_KINGDOM_RANK_PANEL: undefined;
    OPEN_STRONGEST_KINGDOM_RANK_AWARD_PANEL: undefined;
  }
}
