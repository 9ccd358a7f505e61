import type { ConfigTable } from './ConfigTable';

/** The rows by their ids. */
export type Table = Readonly<Record<string, unknown>>;

/** Takes over one configuration table, in place of what it may have been given before. */
export type TableParser = (table: Table) => void;

const parsers = new Map<string, TableParser>();

/** Says who gets the table of that name, and in which form he expects it. */
export function registerTable<Rows>(name: string, parser: (table: Rows) => void): void {
  parsers.set(name, parser as TableParser);
}

/** The same for a `ConfigTable`, whose manager isn't made before the table comes. */
export function registerRows<Row extends object>(name: string, table: () => ConfigTable<Row>): void {
  registerTable(name, (rows: Record<string, Partial<Row>>) => table().parse(rows));
}

/** Nobody may want a table: its feature may not be part of this client. */
export function parserOf(name: string): TableParser | null {
  return parsers.get(name) ?? null;
}

export const tableNames = (): string[] => [...parsers.keys()];
