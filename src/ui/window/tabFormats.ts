import type { Rectangle } from '#engine/display/Rectangle';

/** The place of a window's tab bar and of the bar's background. Values that are missing aren't changed. */
interface TabFormat {
  /** The position of the bar and its background in the window. */
  readonly x?: number;
  readonly y?: number;
  readonly barX?: number;
  readonly barY?: number;
  readonly opaque?: boolean;
  /** Whether touches between the tabs go to the page below. */
  readonly untouchable?: boolean;
  /**
   * Set if the background is stretched to the width of the bar. If the bar chooses its own width, the background is
   * wider by `ends`.
   */
  readonly stretched?: {
    readonly grid: Rectangle;
    readonly ends: number;
    readonly height?: number;
    readonly y?: number;
  };
}

const HIGH_GRID = { x: 110, y: 63, width: 5, height: 2 };

const FORMATS: Readonly<Record<number, TabFormat>> = {
  4: { y: 67 },
  9: { y: 66, barY: -2, opaque: true },
  17: { y: 49, barX: 36, barY: 23, stretched: { grid: HIGH_GRID, ends: 54 } },
  50: { x: 2, y: 34, barX: 27, barY: 23, stretched: { grid: HIGH_GRID, ends: 50 } },
  106: {
    x: 3,
    y: 34,
    barX: 26,
    barY: 23,
    stretched: { grid: { x: 110, y: 20, width: 5, height: 2 }, ends: 54, height: 58, y: 22 },
  },
  118: { y: 68, barX: 152, barY: -1, opaque: true, untouchable: true },
};

/** The format for a background type of the tab bar. */
export function tabFormat(background: number): TabFormat {
  return FORMATS[background] ?? {};
}
