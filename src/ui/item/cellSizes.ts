/** The width of a cell at its full size, with a margin around its frame. */
export const SIZE = 112;

/** The scale of each size. Use no other scale, so that items look the same everywhere. */
export const CELL_SIZES = { small: 0.76, medium: 0.88, large: 1 } as const;
export type CellSize = keyof typeof CELL_SIZES;
const FALLING: readonly CellSize[] = ['large', 'medium', 'small'];

export const widthOf = (size: CellSize): number => SIZE * CELL_SIZES[size];

/** The largest size that fits into the width of one cell. If none fits, the smallest one. */
export const sizeFor = (room: number, largest: CellSize): CellSize =>
  FALLING.slice(FALLING.indexOf(largest)).find((size) => widthOf(size) <= room) ?? 'small';

/** The smallest size of texts on the screen. */
const READABLE = 18;

/** The size of a text in a cell with this scale. In a small cell, the text is made larger so that it stays readable. */
export const readable = (size: number, scale: number): number => Math.max(size, Math.ceil(READABLE / scale));
