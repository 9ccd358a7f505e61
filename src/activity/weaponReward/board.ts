/** The board of tasks: its cells count from 1, row by row. */
export const BOARD = { columns: 4, rows: 3 } as const;

/** Where a cell stands, from 0. */
export const placeOf = (gridId: number) => ({
  column: (gridId - 1) % BOARD.columns,
  row: Math.floor((gridId - 1) / BOARD.columns),
});

/** Lines count from 1: first the rows from above, then the columns from the left. */
export const lineOf = (id: number): { readonly row?: number; readonly column?: number } =>
  id <= BOARD.rows ? { row: id - 1 } : { column: id - 1 - BOARD.rows };

export function isOnLine(gridId: number, lineId: number): boolean {
  const line = lineOf(lineId);
  const { row, column } = placeOf(gridId);
  return line.row === row || line.column === column;
}

/** A box at the end of a line, or one that so many lines open. */
export const BoxKind = { LINE: 1, STAGE: 2 } as const;
