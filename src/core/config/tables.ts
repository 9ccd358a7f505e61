import type { ConfigTable } from './ConfigTable';

/** The rows of a table by their ids. */
export type Table = Readonly<Record<string, unknown>>;

/** Takes a configuration table. A second call replaces the first table. */
export type TableParser = (table: Table) => void;

const parsers = new Map<string, TableParser>();

/** Registers the parser of a table. `Rows` is the type of the table's content. */
export function registerTable<Rows>(name: string, parser: (table: Rows) => void): void {
  parsers.set(name, parser as TableParser);
}

/**
 * Registers a `ConfigTable` for a table. `table` is a function, so that the manager is created only when the table
 * comes.
 */
export function registerRows<Row extends object>(name: string, table: () => ConfigTable<Row>): void {
  registerTable(name, (rows: Record<string, Partial<Row>>) => table().parse(rows));
}

/** The parser of a table; null if there is none, since its feature may be missing in this client. */
export function parserOf(name: string): TableParser | null {
  return parsers.get(name) ?? null;
}

export const tableNames = (): string[] => [...parsers.keys()];
