/** A row of the table with the advantages of new players. Its other columns have the same names as the fields below. */
export interface NewcomerBuffRow {
  value: number;
  name?: string;
  desc?: string;
}

/** An advantage that new players have for some time. */
export class NewcomerBuffVo {
  type = 0;
  /** The rate that replaces the usual one, in hundredths of a percent. */
  value = 0;
  name = '';
  desc = '';
}
