/** A row of the table, whose further columns the record has as well. */
export interface NewcomerBuffRow {
  value: number;
  name?: string;
  desc?: string;
}

/** What new players are better at for some time. */
export class NewcomerBuffVo {
  type = 0;
  /** The rate that takes the place of the usual one, in hundredths of a percent. */
  value = 0;
  name = '';
  desc = '';
}
