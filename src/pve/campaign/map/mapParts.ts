import type { DisplayObject } from '#engine/display/DisplayObject';

/** A landscape's size. It stands on the foot of the screen, and its road runs level between `ROAD`'s lines. */
export const LANDSCAPE = { width: 1397, height: 1386 } as const;
export const ROAD = { top: 640, bottom: 1090 } as const;

/** What lies behind the map's buttons, and draws the landscape. Its origin is the screen's. */
export interface Backdrop extends DisplayObject {
  /** The picture has been loaded, unless that has failed. */
  loadMap(url: string): void;
  /** At each show, after `reset` and `loadMap`. */
  start(): void;
  /** When the map leaves the screen. */
  stop(): void;
  reset(): void;
}

/** What the map is made of besides its own buttons; answered from a `register.ts`. */
export const mapParts = {
  /** Without an answer the landscape stands still. */
  makeBackdrop: (): Backdrop | null => null,
  /** It goes into the upper left corner, with room for 250 by 130, and calls `open` when it is tapped. */
  makeIncomeButton: (_open: () => void): DisplayObject | null => null,
};
