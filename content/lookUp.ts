// Single values of the tables, for recipes. Each look-up is noted, so that a picture is drawn anew when such a value
// changes.
import { TITLES } from './definitions';
import { rowsOf } from './tables';

export type Look = readonly [table: string, id: number | string, column: string];

let noted: Look[] = [];

export function seenBy([table, id, column]: Look): unknown {
  const rows = rowsOf(table);
  return column ? Object.values(rows).find((row) => String(row?.[column]) === String(id)) : rows[id as number];
}

/** The row with this id or, if a column is named, the first row that has the id there. */
export function rowOf<Row>(table: string, id: number | string, column = ''): Row | undefined {
  const look: Look = [table, id, column];
  noted.push(look);
  return seenBy(look) as Row | undefined;
}

export const nameOf = (table: string, id: number | string, column = ''): string | undefined =>
  rowOf<{ name?: string }>(table, id, column)?.name;

export const titleOf = (id: number): string | undefined => rowOf<string>(TITLES, id);

/** The look-ups since the last call. */
export function takeLooks(): Look[] {
  const looks = noted;
  noted = [];
  return looks;
}
