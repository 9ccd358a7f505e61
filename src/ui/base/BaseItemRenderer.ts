import { BaseContainer } from './BaseContainer';

/** A cell of a list. The list sets `data`, and the cell draws it in `drawRow`. */
export class BaseItemRenderer<Row = unknown> extends BaseContainer {
  protected gItemData: Row;
  protected gItemIndex: number;
  protected gSelected: boolean;

  get data(): Row {
    return this.gItemData;
  }

  set data(value: Row) {
    this.gItemData = value;
    this.drawRow(value);
  }

  protected drawRow(_row: Row): void {}

  get itemIndex(): number {
    return this.gItemIndex;
  }

  set itemIndex(value: number) {
    this.gItemIndex = value;
  }

  get selected(): boolean {
    return this.gSelected ?? false;
  }

  set selected(value: boolean) {
    this.gSelected = value;
  }
}
