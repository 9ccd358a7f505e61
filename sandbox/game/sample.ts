import { tables } from '#content/tables';

const sample = tables();

/** A table of the sample by its name: the server goes by the same rows as the client. */
export function rowsOf<Row>(table: string): Readonly<Record<number, Row | undefined>> {
  return (sample.get(table) ?? {}) as Record<number, Row>;
}
