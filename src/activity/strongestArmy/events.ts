/*
 * Adds the contest's events to `BusData` with the data each carries, so that senders and listeners
 * are checked against the same types; it has no effect at run time.
 */
import type { GoalType, RankType } from './records';

/**
 * A claim and its success are matched by both fields.
 */
interface Goal {
  readonly id: number;
  readonly type: GoalType;
}

declare module '#core/bus/EventName' {
  interface BusData {
    OPEN_STRONGEST_ARMY_PANEL: undefined;
    CLOSE_STRONGEST_ARMY_PANEL: undefined;
    OPEN_STRONGEST_ARMY_RANK_PANEL: undefined;
    OPEN_STRONGEST_ARMY_RANK_AWARD_PANEL: undefined;
    OPEN_STRONGEST_ARMY_MY_SCORE_VIEW: undefined;

    SEND_STRONGEST_ARMY_INFO_CMD: undefined;
    SEND_STRONGEST_ARMY_DRAW_CMD: Goal;
    SEND_STRONGEST_ARMY_RANK_CMD: { readonly type: RankType };

    STRONGEST_ARMY_INFO_UPDATE: undefined;
    STRONGEST_ARMY_GOAL_UPDATE: Pick<Goal, 'type'>;
    STRONGEST_ARMY_GOAL_GET_SUCCESS: Goal;
    /** Carries the `RankType`. */
    STRONGEST_ARMY_RANK_UPDATE: number;
  }
}
