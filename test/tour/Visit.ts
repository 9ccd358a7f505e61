/**
 * Something that a step taps:
 * - a text on the screen, such as `背包`;
 * - a part of a skin by its id, such as `gBtnSell`. If several rows have it, `gBtnBuy#2` is the one in the second row;
 * - a point of the stage: `320,900`. In `320,-236`, the y is measured from the lower edge;
 * - the icon of a function (`icon:MAIL_ICON`), a building of the city (`building:STORE`) or an empty plot (`plot:104`);
 * - a tile of the world map (`tile:120_160`) or the pin above it (`pin:120_160`);
 * - the cell of a list that shows the record with this id (`cell:2003`).
 *
 * If the place isn't visible, the player scrolls lists, opens groups of icons or drags the scene until it is.
 */
export type Place = string;

export type Step =
  /**
   * Taps a place as soon as a finger can reach it. `国家 > gBtn_Log` taps several places. `@EVENT=JSON` sends an event.
   */
  | Place
  /** Lets this many milliseconds pass. */
  | { readonly wait: number }
  /** Waits until a text on the screen contains this. Fails after `within` milliseconds, or after ten seconds. */
  | { readonly until: string; readonly within?: number }
  /** Closes the windows that have opened by themselves. */
  | { readonly clear: true }
  | { readonly drag: readonly [from: Place, to: Place] }
  /** Types into the topmost field, or into the one at `into`. */
  | { readonly type: string; readonly into?: Place }
  /** Opens a window by its registered name, if no tap leads there yet. `with` is the argument of its `open`. */
  | { readonly open: string; readonly with?: unknown };

/**
 * The steps from the city to one window. At the start no window is open. Each feature lists its visits in its
 * `visits.ts`.
 */
export interface Visit {
  /**
   * Unique in its feature. If it is the name of a class, such as `BagView`, that view must be on the screen at the end.
   */
  readonly name: string;
  readonly steps: readonly Step[];
  /** The default is `middle`. */
  readonly start?: 'new' | 'middle' | 'late';
  /** Commands that the stand-in carries out before the first step. */
  readonly gm?: readonly string[];
}
