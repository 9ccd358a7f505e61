import type { DisplayObject } from '#engine/display/DisplayObject';

/** A landscape's size. Its lower edge is that of the screen, and its road lies between the two heights of `ROAD`. */
export const LANDSCAPE = { width: 1397, height: 1386 } as const;
export const ROAD = { top: 640, bottom: 1090 } as const;

/** The layer behind the map's buttons, which draws the landscape. Its origin is the screen's. */
export interface Backdrop extends DisplayObject {
  /** Shows the picture at this address. It is loaded already, unless that has failed. */
  loadMap(url: string): void;
  /** Called each time that the map is shown, after `reset` and `loadMap`. */
  start(): void;
  /** Called when the map leaves the screen. */
  stop(): void;
  reset(): void;
}

/** Parts of the map that other features bring from their `register.ts`. */
export const mapParts = {
  /** Makes the backdrop. Without an answer the landscape is a still picture. */
  makeBackdrop: (): Backdrop | null => null,
  /**
   * Makes the button of the income. It lies in the upper left corner, is at most 250 by 130 large, and has to call
   * `open` when it is tapped.
   */
  makeIncomeButton: (_open: () => void): DisplayObject | null => null,
};
