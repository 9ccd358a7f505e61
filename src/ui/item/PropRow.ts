import { Container } from '#engine/display/Container';
import { EngineEvent } from '#engine/events/EngineEvent';
import { PropVo } from '#items/prop/PropVo';
import { awardOf } from '#items/prop/propOf';
import { type CellSize, SIZE, sizeFor, widthOf } from './cellSizes';
import { PropGrid } from './PropGrid';

/** An item, or so many of a template, as messages and tables have it. */
export type PropLike = PropVo | Pick<PropVo, 'tid' | 'count'>;

/** Between cells that `fit`. */
const GAP = 2;

/** Adds to a cell what depends on more than the item. */
type Dress = (cell: PropGrid, index: number) => void;

/**
 * A list of items in cells side by side: rewards, costs, what a chest holds. It takes its cells from the pool, keeps
 * them from one list to the next, and gives them back when it leaves the stage.
 */
export class PropRow extends Container {
  readonly cells: PropGrid[] = [];
  /** How many stand side by side before the next line begins. */
  perLine = Number.POSITIVE_INFINITY;
  /** From one cell to the next, and to the next line. */
  pitchX = SIZE;
  pitchY = 140;
  cellSize: CellSize = 'large';
  /** Whether the names of the items stand below. */
  named = false;
  private items: readonly PropLike[] = [];
  private dress?: Dress;
  /** How many cells have their item. */
  private filled = 0;

  constructor() {
    super();
    this.addEventListener(EngineEvent.REMOVED_FROM_STAGE, () => this.keep(0));
    this.addEventListener(EngineEvent.ADDED_TO_STAGE, () => {
      if (!this.cells.length) this.show(this.items, this.dress);
    });
  }

  /** Shows other items. */
  show(items: readonly PropLike[], dress?: Dress): void {
    this.dress = dress;
    this.fill(items, true);
  }

  /** As `show`, for a row that scrolls and whose cells nobody marks: they keep the labels and effects that still fit. */
  swap(items: readonly PropLike[]): void {
    this.fill(items, false);
  }

  /** As `swap`, but gives the next cell alone its item, for a row that isn't in sight yet. True when it was the last. */
  swapNext(items: readonly PropLike[]): boolean {
    if (items !== this.items) {
      this.take(items);
      this.filled = 0;
    }
    if (this.filled < items.length) this.put(items[this.filled], this.filled++, false);
    return this.filled === items.length;
  }

  get cellWidth(): number {
    return widthOf(this.cellSize);
  }

  /** As `swap`, in the largest cells that the room holds. Small ones may stand closer, since their frames have margins. */
  fit(items: readonly PropLike[], room: number, largest: CellSize = 'medium'): void {
    const each = room / items.length;
    this.cellSize = sizeFor(each, largest);
    this.pitchX = Math.min(each, this.cellWidth + GAP);
    this.swap(items);
  }

  /** Stands in the middle of a scroller's width; a longer row begins at its edge, with room for the first name. */
  centerIn(room: number): void {
    this.x = Math.max((this.pitchX - this.cellWidth) / 2, (room - this.width) / 2);
  }

  private fill(items: readonly PropLike[], anew: boolean): void {
    this.take(items);
    for (const [i, item] of items.entries()) this.put(item, i, anew);
    this.filled = items.length;
  }

  private take(items: readonly PropLike[]): void {
    const across = Math.min(items.length, this.perLine);
    this.items = items;
    this.keep(items.length);
    // Names reach further to the right than the cells, which are what should stand in the middle.
    this.width = across && (across - 1) * this.pitchX + this.cellWidth;
  }

  private put(item: PropLike, index: number, anew: boolean): void {
    const { cells, perLine, pitchX, pitchY } = this;
    cells[index] ??= this.addChild(PropGrid.getPropGrid());
    const cell = cells[index];
    if (anew) cell.reset();
    cell.cellSize = this.cellSize;
    cell.setDataByPropVo(toProp(item));
    if (this.named) cell.showNameLabel();
    cell.position.set((index % perLine) * pitchX, Math.floor(index / perLine) * pitchY);
    this.dress?.(cell, index);
  }

  private keep(count: number): void {
    for (const cell of this.cells.splice(count)) {
      cell.removeFromParent();
      cell.dispose();
    }
  }
}

const toProp = (item: PropLike): PropVo => (item instanceof PropVo ? item : awardOf(item));
