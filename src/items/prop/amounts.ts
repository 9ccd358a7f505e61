import { type ListCell, listOf } from '#core/config/listOf';

/** So many of an item, as most tables write it. */
export interface AmountCell {
  readonly tid: number;
  readonly num: number;
}

/** The same as a few tables write it, and as everybody reads it. */
export interface Amount {
  readonly tid: number;
  readonly count: number;
}

export const amountsOf = (cells?: ListCell<AmountCell | Amount>): Amount[] =>
  listOf(cells).map((cell) => ({ tid: Number(cell.tid), count: Number('num' in cell ? cell.num : cell.count) }));
