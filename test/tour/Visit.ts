/**
 * A text on the screen, a part of a skin by its id (`gBtnSell`, and `gBtnBuy#2` in the second of several rows), a point
 * of the stage (`320,900`, or `320,-236` from its end, with which much moves on tall phones), the icon of a function
 * (`icon:MAIL_ICON`), a building of the city (`building:STORE`) or an empty plot (`plot:104`), a tile of the world map
 * (`tile:120_160`) or the pin over it (`pin:120_160`), or the cell of a list by the id of what it shows (`cell:2003`).
 * What lies further down in a list, in a group of icons or beyond the edge of a scene is looked for.
 */
export type Place = string;

export type Step =
  /** Taps a place, once a finger reaches it, or several: `国家 > gBtn_Log`. `@EVENT=JSON` goes over the bus instead. */
  | Place
  /** Lets so many milliseconds pass. */
  | { readonly wait: number }
  /** Waits until a text on the screen says this; ten seconds, unless `within` gives other milliseconds. */
  | { readonly until: string; readonly within?: number }
  /** Closes what has opened by itself. */
  | { readonly clear: true }
  | { readonly drag: readonly [from: Place, to: Place] }
  /** Types into the topmost field, or into that one. */
  | { readonly type: string; readonly into?: Place }
  /** Opens a registered window by its name, where nothing leads to it yet; `with` goes to its `open`. */
  | { readonly open: string; readonly with?: unknown };

/** The way to one window, from the city with nothing open. A feature lists its own in its `visits.ts`. */
export interface Visit {
  /** Unique in its feature. One such as `BagView` names a class, which must be on the screen at the end. */
  readonly name: string;
  readonly steps: readonly Step[];
  /** `middle` unless it says otherwise. */
  readonly start?: 'new' | 'middle' | 'late';
  /** Commands that the stand-in carries out before the first step. */
  readonly gm?: readonly string[];
}
