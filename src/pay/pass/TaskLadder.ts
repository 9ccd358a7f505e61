import type { Signal } from '#core/bus/EventName';
import type { WindowName } from '#ui/window/windows';

/** What tells one pass with tasks from another; their rules and views are the same. */
export interface TaskLadder {
  /** The `rechargeType` of what advances it. */
  readonly goods: number;
  /** Sent when anything of it has changed. */
  readonly changed: Signal;
  /** The window that advances it. */
  readonly advance: WindowName;
  /** The frame of its plaque. */
  readonly plaque: string;
  readonly texts: {
    /** What its points are called. */
    readonly points: number;
    /** How they are earned. */
    readonly about: number;
    readonly advance: number;
    readonly advanced: number;
    /** The tabs: the levels, and each list of tasks. */
    readonly tabs: readonly [levels: number, first: number, second: number];
    /** When each list of tasks is renewed. */
    readonly renewal: readonly [first: number, second: number];
  };
  /** Only where levels are sold for gold. */
  readonly sale?: {
    /** A `ComBuyTimesType`. */
    readonly type: number;
    /** Says from which level on the player has risen. */
    readonly textRisen: number;
  };
}
