/** The mini game's levels and sizes. Sizes are in pixels. */
export const MiniGameCnf = {
  /** The levels. 0 is a free cell, 1 a box that can be pushed, 2 a burning box that can't. */
  mapConf: [
    [
      [2, 1, 0, 1, 1],
      [0, 0, 1, 0, 0],
      [0, 0, 0, 0, 0],
      [0, 0, 0, 0, 0],
      [2, 2, 0, 2, 2],
    ],
    [
      [2, 0, 0, 0, 1],
      [2, 1, 1, 1, 0],
      [0, 0, 0, 0, 0],
      [0, 0, 0, 0, 0],
      [0, 2, 0, 2, 2],
    ],
    [
      [2, 1, 0, 0, 1],
      [2, 0, 1, 1, 1],
      [2, 1, 0, 1, 0],
      [2, 0, 0, 0, 1],
      [2, 2, 0, 2, 2],
    ],
    [
      [1, 0, 0, 0, 1],
      [1, 0, 1, 0, 0],
      [0, 1, 0, 1, 1],
      [2, 0, 2, 0, 2],
      [0, 1, 0, 1, 0],
    ],
    [
      [2, 0, 0, 0, 2],
      [1, 1, 0, 1, 1],
      [0, 1, 1, 1, 0],
      [1, 0, 1, 0, 1],
      [0, 1, 0, 1, 0],
    ],
  ],
  boxDistanceX: 111,
  boxDistanceY: 119,
  /** The cell in which the figure starts: below the middle of the last row. */
  DefaultI: 5,
  DefaultJ: 2,
  XItems: 5,
  YItems: 5,
  VIEW_WIDTH: 640,
  VIEW_HEIGHT: 1385,
} as const;

/** Moves the cells up within the board. Otherwise the direction buttons would cover the start. */
const TOP = -204;

/** The corner of a cell within the board. */
export function getItemPosition(i: number, j: number): { x: number; y: number } {
  return { x: j * MiniGameCnf.boxDistanceX, y: i * MiniGameCnf.boxDistanceY + TOP };
}
