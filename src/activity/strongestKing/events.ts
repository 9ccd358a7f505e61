/**
 * Adds the contest's events to the bus's `BusData`, mapping each name to the type of data it
 * carries, or to undefined for none. The empty export makes this a module; without it the block
 * below would declare a module instead of extending the existing one.
 */
export {};

/** A stage of a cycle. */
interface Stage {
  readonly cycle: number;
  readonly stage: number;
}

declare module '#core/bus/EventName' {
  interface BusData {
    OPEN_STRONGEST_KING_PANEL: undefined;
    CLOSE_STRONGEST_KING_PANEL: undefined;
    OPEN_STRONGEST_KING_RANK_PANEL: undefined;
    OPEN_STRONGEST_KING_RANK_AWARD_PANEL: undefined;

    SEND_STRONGEST_KING_INFO_CMD: undefined;
    SEND_STRONGEST_KING_RANK_CMD: undefined;
    SEND_STRONGEST_KING_STAGE_RANK_CMD: Stage;
    SEND_STRONGEST_KING_DRAW_CMD: Stage & { readonly id: number };

    STRONGEST_KING_INFO_UPDATE: undefined;
    STRONGEST_KING_SELECT_STAGE: undefined;
    /** Carries the stage. */
    STRONGEST_KING_PRIVATE_UPDATE: number;
    /** Carries the goal's id. */
    STRONGEST_KING_PRIVATE_GET_SUCCESS: number;
    STRONGEST_KING_STAGE_RANK_UPDATE: undefined;
    STRONGEST_KING_RANK_UPDATE: undefined;
  }
}
