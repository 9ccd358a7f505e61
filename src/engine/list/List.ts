import type { DisplayObject } from '../display/DisplayObject';
import { atOnce, continueNextFrame } from '../display/layoutPass';
import type { Group } from '../layout/Group';
import { EngineTouchEvent } from '../touch/EngineTouchEvent';
import { type Arrangement, type Cell, Cells } from './Cells';
import { Scroller } from './Scroller';

export type CellSource = (new () => Cell) | (() => Cell);

/**
 * Shows any number of items with as many cells as fit into its window. The cells of lines that are longer or
 * shorter than others find their places by themselves.
 */
export class List extends Scroller {
  /** An item was tapped, which the event's `data` names by its index; the selection has changed by then. */
  static readonly ITEM_TAP = 'itemTap';
  static readonly NO_SELECTION = -1;

  /** Taps switch items on and off one by one, instead of selecting one in place of the other. */
  allowMultipleSelection = false;
  private items: readonly unknown[] = [];
  private readonly chosen = new Set<number>();
  private readonly cells: Cells;
  /** The item that was asked for, and where the list was put for it as long as lines around it aren't measured. */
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

  /** How the cells stand; the list goes back to its start when it changes. */
  get arrangement(): Arrangement {
    return this.cells.arrangement;
  }

  set arrangement(value: Arrangement) {
    this.cells.arrangement = value;
    this.goToStart();
  }

  /** The items; other ones begin at the start of the list, without a selection. */
  get dataProvider(): readonly unknown[] {
    return this.items;
  }

  set dataProvider(value: readonly unknown[] | null) {
    this.items = value ?? [];
    this.chosen.clear();
    this.cells.setItems(this.items, true);
    this.goToStart();
  }

  /** Shows the items as they are now, or newer ones; position and selection stay. */
  updateData(items: readonly unknown[] = this.items): void {
    this.items = items;
    for (const index of this.chosen) if (index >= items.length) this.chosen.delete(index);
    this.cells.setItems(items, false);
  }

  /** Shows one item as it is now. */
  updateItem(index: number): void {
    this.cells.updateItem(index);
  }

  /** The cell that shows the item; null while it is out of view. */
  getItemByIndex(index: number): Cell | null {
    atOnce(() => this.settle(this.cells));
    return this.cells.shownCellOf(index);
  }

  /** The item whose cell is the object or holds it. */
  itemOf(object: DisplayObject): unknown {
    return this.items[this.cells.indexOf(object)];
  }

  /** The cells that have an item, in their order; some may just have left the window. */
  get shownCells(): Cell[] {
    if (this.cells.unfinished) atOnce(() => this.settle(this.cells));
    return this.cells.all;
  }

  /** Puts the item's line at the start of the window, or as near as the end of the list allows. */
  scrollToIndex(index: number): void {
    this.stopAnimation();
    this.place = this.cells.startOf(index);
    this.goal = { index, place: this.place };
  }

  /** The selected item, the first of several; −1 for none. */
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
    // Whoever has scrolled since wants something else.
    if (this.goal?.place !== this.place) this.goal = null;
    super.settle(content);
    const { cells } = this;
    const { sideways } = this.arrangement;
    // Each round brings cells into view whose length may be a surprise; a window's worth of them is enough.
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

  /** How far the list is scrolled in its direction. */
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
