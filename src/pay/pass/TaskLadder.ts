import type { Signal } from '#core/bus/EventName';
import type { WindowName } from '#ui/window/windows';

/** What differs between the passes with tasks. They share their rules and views. */
export interface TaskLadder {
  /** The `rechargeType` of the advanced pass. */
  readonly goods: number;
  /** The event after any change of the pass. */
  readonly changed: Signal;
  /** The window that sells the advanced pass. */
  readonly advance: WindowName;
  /** The picture behind the player's level. */
  readonly plaque: string;
  readonly texts: {
    /** The name of the pass's points. */
    readonly points: number;
    /** Explains how points are earned. */
    readonly about: number;
    readonly advance: number;
    readonly advanced: number;
    /** The captions of the tabs: levels, and the two lists of tasks. */
    readonly tabs: readonly [levels: number, first: number, second: number];
    /** Says when each list of tasks is renewed. */
    readonly renewal: readonly [first: number, second: number];
  };
  /** Only for passes whose levels can also be bought with gold. */
  readonly sale?: {
    /** A `ComBuyTimesType`. */
    readonly type: number;
    /** Shown after a purchase; it names the level that the player had before. */
    readonly textRisen: number;
  };
}
