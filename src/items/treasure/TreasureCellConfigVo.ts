export const SUIT_COUNT = 4;
/** A suit has one cell for each sub-type, in their order. */
export const CELLS_OF_A_SUIT = 6;

/** Both are counted from 1. */
export const cellIdOf = (suit: number, subtype: number): number => CELLS_OF_A_SUIT * (suit - 1) + subtype;

export interface TreasureCellRow {
  readonly suit_id: number;
  readonly cell_type: number;
  readonly suit_need_lv: number;
  readonly cell_need_lv: number;
}

export class TreasureCellConfigVo {
  readonly suitId: number;
  /** The sub-type that it takes. */
  readonly cellType: number;
  /** Levels of the main city. */
  readonly suitNeedLv: number;
  readonly cellNeedLv: number;

  constructor(
    readonly id: number,
    row: TreasureCellRow,
  ) {
    this.suitId = row.suit_id;
    this.cellType = row.cell_type;
    this.suitNeedLv = row.suit_need_lv;
    this.cellNeedLv = row.cell_need_lv;
  }
}
