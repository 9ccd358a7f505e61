import { BaseContainer } from '../base/BaseContainer';

/** The base for cells of a `VerticalScroll`. The list sets `vo` and then calls `update`. */
export class BaseVerticalScrollItem<Row = unknown> extends BaseContainer {
  protected gVo: Row;

  get vo(): Row {
    return this.gVo;
  }

  set vo(value: Row) {
    this.gVo = value;
  }

  get itemId(): number | undefined {
    return (this.gVo as { itemId?: number } | undefined)?.itemId;
  }

  /** Runs when the cell gets another record, or when its record has changed. */
  update(): void {}

  /** Runs when only buttons, red dots or times have to be updated. */
  updateStates(): void {}
}
