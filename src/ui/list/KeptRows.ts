/**
 * Keeps the rows of an open window in their places. An entry that has left the list keeps its row, and new entries are
 * added at the end. Otherwise another row would move under the finger that has just bought, used or refused something.
 */
export class KeptRows<Row> {
  private rows: readonly Row[] = [];

  constructor(private readonly idOf: (row: Row) => unknown) {}

  /** Call this when the window opens or closes. */
  clear(): void {
    this.rows = [];
  }

  /**
   * Returns the rows to show. `present` has the current entries. Entries that have left the list keep their rows until
   * `present` is empty.
   */
  update(present: readonly Row[]): readonly Row[] {
    if (!present.length) this.clear();
    const byId = new Map(present.map((row) => [this.idOf(row), row]));
    const before = new Set(this.rows.map(this.idOf));
    const kept = this.rows.map((row) => byId.get(this.idOf(row)) ?? row);
    this.rows = [...kept, ...present.filter((row) => !before.has(this.idOf(row)))];
    return this.rows;
  }

  /**
   * Returns the entries of `present` in the order in which the window first showed them. `LumScroller.keepOrder` calls
   * this. The pages of a `PopTabPanel` call it themselves, since they stay on the stage when another tab is selected.
   */
  inOrder(present: readonly Row[]): readonly Row[] {
    const held = new Set(present.map(this.idOf));
    this.rows = this.rows.filter((row) => held.has(this.idOf(row)));
    return this.update(present);
  }
}
