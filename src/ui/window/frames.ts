import type { Rectangle } from '#engine/display/Rectangle';

/** One picture of a window's background or frame. */
export interface FramePart {
  readonly source: string;
  readonly grid: Rectangle | null;
  readonly x: number;
  readonly y: number;
  /**
   * How much smaller the picture is than the window: its width, its height, and its height after the window's size was
   * changed.
   */
  readonly less: readonly [width: number, height: number, later: number];
}

const BG = 'skin_bg_json.skin_bg_';

function grid(x: number, y: number, width: number, height: number): Rectangle {
  return { x, y, width, height };
}

/** The picture behind a window's content, for each background type. */
export const BACKGROUNDS: Readonly<Record<number, FramePart>> = {
  0: { source: `${BG}0_png`, grid: null, x: 0, y: 0, less: [0, 0, 0] },
  3: { source: `${BG}3_png`, grid: grid(233, 67, 190, 9), x: 0, y: 20, less: [0, 32, 41] },
  4: { source: `${BG}4_png`, grid: grid(127, 67, 353, 8), x: 0, y: 0, less: [0, 0, 0] },
  11: { source: `${BG}11_png`, grid: grid(233, 14, 190, 9), x: 0, y: 20, less: [0, 30, 30] },
};

/** The frames above the content, for each background type. */
export const FRAMES: Readonly<Record<number, FramePart>> = {
  3: { source: `${BG}frame_3_png`, grid: grid(32, 20, 2, 2), x: 0, y: 20, less: [0, 31, 44] },
  4: { source: `${BG}57_png`, grid: grid(32, 20, 2, 2), x: 3, y: 49, less: [6, 49, 49] },
  11: { source: `${BG}frame_4_png`, grid: grid(310, 18, 18, 11), x: 0, y: 15, less: [0, 29, 29] },
};
