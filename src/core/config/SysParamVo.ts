import { likeDefault } from './likeDefault';

/** A row of the table of system parameters. */
export interface SysParamRow {
  num: unknown;
  des: string;
}

/** A system parameter. */
export class SysParamVo<Value = number> {
  /** The value. It is usually a number; some parameters have a list of numbers or of lists. */
  num: Value;
  /** The text for a player who can't do something because of this value. */
  des: string;

  setData(row: SysParamRow): void {
    this.num = likeDefault(row.num, 0) as Value;
    this.des = row.des;
  }
}
