/*
 * Turns one row of the affair table into an object that also knows its id: `setData` fills it,
 * passes the options through `listOf` and returns the object itself, so creating and filling fit
 * in one expression.
 */
import { listOf } from '#core/config/listOf';
/** One way to settle an affair, with its award. */
export interface AffairOption {
  readonly optionId: number;
  readonly des: string;
  readonly tid: number;
  readonly num: number;
}

export interface AffairRow {
  readonly title: string;
  readonly des: string;
  readonly options: readonly AffairOption[];
}

export class AffairConfigVo {
  id = 0;
  title = '';
  des = '';
  options: readonly AffairOption[] = [];

  setData(id: number, { title, des, options }: AffairRow): this {
    return Object.assign(this, { id, title, des, options: listOf(options) });
  }
}
