/** A cell that isn't scaled; its frame leaves a margin. */
export const SIZE = 112;

/** There are no others, so that an item looks alike wherever it is. */
export const CELL_SIZES = { small: 0.76, medium: 0.88, large: 1 } as const;
export type CellSize = keyof typeof CELL_SIZES;
const FALLING: readonly CellSize[] = ['large', 'medium', 'small'];

export const widthOf = (size: CellSize): number => SIZE * CELL_SIZES[size];

/** The largest that is no wider than the room of each, and the smallest where none is. */
export const sizeFor = (room: number, largest: CellSize): CellSize =>
  FALLING.slice(FALLING.indexOf(largest)).find((size) => widthOf(size) <= room) ?? 'small';
