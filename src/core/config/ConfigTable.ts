import { likeDefault } from './likeDefault';

/**
 * Functions that convert the cells of some columns, such as `{ award: amountsOf }`. Other columns are used as they are.
 */
type Readers<Row> = { readonly [Column in keyof Row]?: (cell: never) => Row[Column] };

/**
 * A configuration table whose columns have the names of its records' fields. A record is made only when it is first
 * needed, since most rows of large tables never are.
 */
export class ConfigTable<Row extends object> {
  private rows: Readonly<Record<string, Partial<Row>>> = {};
  private readonly made = new Map<number, Row>();
  /** All rows. They are collected only once, since red dots ask for them after every change of money. */
  private list: readonly Row[] | null = null;

  /** Columns that a row doesn't have keep the default value of the class. `key` is the field for the row's id. */
  constructor(
    private readonly Class: new () => Row,
    private readonly key?: keyof Row,
    private readonly readers: Readers<Row> = {},
  ) {}

  parse(rows: Readonly<Record<string, Partial<Row>>>): void {
    this.rows = rows;
    this.made.clear();
    this.list = null;
  }

  get(id: number): Row | null {
    const made = this.made.get(id);
    if (made) return made;
    const values = this.rows[id];
    if (!values) return null;
    const row = new this.Class();
    for (const column of Object.keys(values) as (keyof Row)[]) {
      const read = this.readers[column] as ((cell: unknown) => Row[typeof column]) | undefined;
      row[column] = read ? read(values[column]) : (likeDefault(values[column], row[column]) as Row[typeof column]);
    }
    if (this.key) Object.assign(row, { [this.key]: id });
    this.made.set(id, row);
    return row;
  }

  /** All rows, sorted by id. */
  all(): Row[] {
    this.list ??= Object.keys(this.rows).flatMap((id) => this.get(Number(id)) ?? []);
    return [...this.list];
  }
}
