import { BaseContainer } from '../base/BaseContainer';

/** A cell of a `VerticalScroll`: it is given its record, then told to draw itself. */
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

  /** The cell shows another record, or the same one anew. */
  update(): void {}

  /** Only buttons, red dots or times of the record have changed. */
  updateStates(): void {}
}
