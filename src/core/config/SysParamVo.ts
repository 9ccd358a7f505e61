/** A row of the table of system parameters. */
export interface SysParamRow {
  num: unknown;
  des: string;
}

/** One of the game's tunable values. */
export class SysParamVo<Value = number> {
  /** A number for most; some have a list of numbers, or of lists, and whoever reads them knows that. */
  num: Value;
  /** What the player is told when the value holds him back. */
  des: string;

  setData(row: SysParamRow): void {
    this.num = row.num as Value;
    this.des = row.des;
  }
}
