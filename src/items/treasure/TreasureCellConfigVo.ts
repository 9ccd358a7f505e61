export const SUIT_COUNT = 4;
/** Each suit has one cell for each of the six sub-types. */
export const CELLS_OF_A_SUIT = 6;

/** `suit` and `subtype` count from 1. */
export const cellIdOf = (suit: number, subtype: number): number => CELLS_OF_A_SUIT * (suit - 1) + subtype;

export interface TreasureCellRow {
  readonly suit_id: number;
  readonly cell_type: number;
  readonly suit_need_lv: number;
  readonly cell_need_lv: number;
}

export class TreasureCellConfigVo {
  readonly suitId: number;
  /** The sub-type of the treasures that fit. */
  readonly cellType: number;
  /** The main-city levels that open the suit and the cell. */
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
