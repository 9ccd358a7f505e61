/** The size of the board. Its cells are numbered from 1, row by row. */
export const BOARD = { columns: 4, rows: 3 } as const;

/** The column and the row of a cell, both from 0. */
export const placeOf = (gridId: number) => ({
  column: (gridId - 1) % BOARD.columns,
  row: Math.floor((gridId - 1) / BOARD.columns),
});

/**
 * The row or column, from 0, that belongs to a line's id. Ids start at 1: first come the rows from the top, then the
 * columns from the left.
 */
export const lineOf = (id: number): { readonly row?: number; readonly column?: number } =>
  id <= BOARD.rows ? { row: id - 1 } : { column: id - 1 - BOARD.rows };

export function isOnLine(gridId: number, lineId: number): boolean {
  const line = lineOf(lineId);
  const { row, column } = placeOf(gridId);
  return line.row === row || line.column === column;
}

/** A box belongs to one line, or opens for a number of lines. */
export const BoxKind = { LINE: 1, STAGE: 2 } as const;
