import type { DisplayObject } from '../display/DisplayObject';
import { atOnce, continueNextFrame } from '../display/layoutPass';
import type { Group } from '../layout/Group';
import { EngineTouchEvent } from '../touch/EngineTouchEvent';
import { type Arrangement, type Cell, Cells } from './Cells';
import { Scroller } from './Scroller';

export type CellSource = (new () => Cell) | (() => Cell);

/** Shows any number of items, with only as many cells as are visible. The lines can have different lengths. */
export class List extends Scroller {
  /** Sent when an item was tapped, after the selection has changed. The event's `data` is the index of the item. */
  static readonly ITEM_TAP = 'itemTap';
  static readonly NO_SELECTION = -1;

  /** Whether several items can be selected. Then a tap selects or deselects one item and leaves the others. */
  allowMultipleSelection = false;
  private items: readonly unknown[] = [];
  private readonly chosen = new Set<number>();
  private readonly cells: Cells;
  /**
   * The item to which `scrollToIndex` has scrolled, and the scroll position for it. The position is corrected while
   * lines are measured.
   */
  private goal: { readonly index: number; place: number } | null = null;

  constructor(cell: CellSource, arrangement: Arrangement = {}) {
    super();
    this.cells = new Cells(
      () => (cell.prototype ? new (cell as new () => Cell)() : (cell as () => Cell)()),
      (index) => this.chosen.has(index),
    );
    this.cells.arrangement = arrangement;
    this.cells.addEventListener(EngineTouchEvent.TOUCH_TAP, this.onItemTap, this);
    this.viewport = this.cells;
  }

  /** How the cells are placed. If this changes, the list scrolls back to its start. */
  get arrangement(): Arrangement {
    return this.cells.arrangement;
  }

  set arrangement(value: Arrangement) {
    this.cells.arrangement = value;
    this.goToStart();
  }

  /** The items. New items are shown from the start of the list, and nothing is selected. */
  get dataProvider(): readonly unknown[] {
    return this.items;
  }

  set dataProvider(value: readonly unknown[] | null) {
    this.items = value ?? [];
    this.chosen.clear();
    this.cells.setItems(this.items, true);
    this.goToStart();
  }

  /** Updates all cells, if necessary with new items. The scroll position and the selection stay. */
  updateData(items: readonly unknown[] = this.items): void {
    this.items = items;
    for (const index of this.chosen) if (index >= items.length) this.chosen.delete(index);
    this.cells.setItems(items, false);
  }

  /** Updates the cell of one item. */
  updateItem(index: number): void {
    this.cells.updateItem(index);
  }

  /** The cell that shows an item, or null if it isn't visible. */
  getItemByIndex(index: number): Cell | null {
    atOnce(() => this.settle(this.cells));
    return this.cells.shownCellOf(index);
  }

  /** The item whose cell is `object` or contains it. */
  itemOf(object: DisplayObject): unknown {
    return this.items[this.cells.indexOf(object)];
  }

  /** The cells that have an item, in the order of the items. Some of them may be just outside of the visible area. */
  get shownCells(): Cell[] {
    if (this.cells.isBehind) atOnce(() => this.settle(this.cells));
    return this.cells.all;
  }

  /** The position at which the line of an item begins. */
  startOf(index: number): number {
    return this.cells.startOf(index);
  }

  /** Scrolls to an item, so that its line is the first visible one. Near the end of the list, it can't be the first. */
  scrollToIndex(index: number): void {
    this.stopAnimation();
    this.place = this.cells.startOf(index);
    this.goal = { index, place: this.place };
  }

  /** The index of the selected item, or of the first one if there are several. −1 if there is none. */
  get selectedIndex(): number {
    return this.selectedIndices[0] ?? List.NO_SELECTION;
  }

  set selectedIndex(value: number) {
    this.selectedIndices = value >= 0 ? [value] : [];
  }

  get selectedIndices(): number[] {
    return [...this.chosen].sort((a, b) => a - b);
  }

  set selectedIndices(value: readonly number[]) {
    const before = [...this.chosen];
    this.chosen.clear();
    for (const index of value) this.chosen.add(index);
    for (const index of [...before, ...value]) this.showSelection(index);
  }

  protected override settle(content: Group): void {
    // If the position isn't the same any more, the player has scrolled, and the correction ends.
    if (this.goal?.place !== this.place) this.goal = null;
    super.settle(content);
    const { cells } = this;
    const { sideways } = this.arrangement;
    // Each round can bring new cells whose length wasn't known. Ten rounds are enough to fill the visible area.
    for (let round = 0; round < 10; round++) {
      const moved = sideways ? cells.show(this.scrollH, this.width) : cells.show(this.scrollV, this.height);
      if (cells.unfinished) continueNextFrame(this);
      if (moved === null) break;
      if (this.goal) this.place = cells.startOf(this.goal.index);
      else if (moved) this.shift(sideways ? moved : 0, sideways ? 0 : moved);
      super.settle(content);
    }
    if (!cells.unfinished) this.goal = null;
    else if (this.goal) this.goal.place = this.place;
  }

  /** The scroll position in the direction of the list. */
  private get place(): number {
    return this.arrangement.sideways ? this.scrollH : this.scrollV;
  }

  private set place(value: number) {
    if (this.arrangement.sideways) this.scrollH = value;
    else this.scrollV = value;
  }

  private goToStart(): void {
    this.stopAnimation();
    this.goal = null;
    this.scrollH = 0;
    this.scrollV = 0;
  }

  private showSelection(index: number): void {
    const cell = this.cells.cellOf(index);
    if (cell) cell.selected = this.chosen.has(index);
  }

  private onItemTap(event: EngineTouchEvent): void {
    const index = this.cells.indexOf(event.target);
    if (index < 0) return;
    if (!this.allowMultipleSelection) this.selectedIndex = index;
    else if (this.chosen.has(index)) this.selectedIndices = this.selectedIndices.filter((i) => i !== index);
    else this.selectedIndices = [...this.chosen, index];
    this.dispatchEventWith(List.ITEM_TAP, false, index);
  }
}
