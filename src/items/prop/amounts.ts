/** So many of an item, as tables write it. */
export interface AmountCell {
  readonly tid: number;
  readonly num: number;
}

export const amountsOf = (cells: readonly AmountCell[] = []) => cells.map(({ tid, num }) => ({ tid, count: num }));
