import { type ListCell, listOf } from '#core/config/listOf';

/** An item and its count, as most tables spell it. */
export interface AmountCell {
  readonly tid: number;
  readonly num: number;
}

/** An item and its count, as the client and a few tables spell it. */
export interface Amount {
  readonly tid: number;
  readonly count: number;
}

export const amountsOf = (cells?: ListCell<AmountCell | Amount>): Amount[] =>
  listOf(cells).map((cell) => ({ tid: Number(cell.tid), count: Number('num' in cell ? cell.num : cell.count) }));
