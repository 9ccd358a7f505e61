import { Container } from '#engine/display/Container';
import { EngineEvent } from '#engine/events/EngineEvent';
import { Group } from '#engine/layout/Group';
import { Scroller } from '#engine/list/Scroller';
import { PropVo } from '#items/prop/PropVo';
import { awardOf } from '#items/prop/propOf';
import { type CellSize, SIZE, sizeFor, widthOf } from './cellSizes';
import { PropGrid } from './PropGrid';

/** An item that the player owns, or a template with a count, as in messages and tables. */
export type PropLike = PropVo | Pick<PropVo, 'tid' | 'count'>;

/** The gap between cells that were placed by `fit`. */
const GAP = 2;
/** If the cells were closer together, each would cover the count of the one before. */
const LEAST_PITCH = 64;
/** How close together cells are placed if they can be scrolled. */
const SCROLLED_PITCH = 67;
/** If the cells are closer together, their names are left out, since not even four characters would fit on a line. */
const LEAST_FOR_NAMES = 78;

/** A function of the caller that adds marks to a cell, for example whether the reward was claimed. */
type Dress = (cell: PropGrid, index: number) => void;

/**
 * A row of items, such as rewards, a price or the contents of a chest. It takes its cells from the pool and returns
 * them when it leaves the stage.
 */
export class PropRow extends Container {
  readonly cells: PropGrid[] = [];
  /** The number of cells in a line. */
  perLine = Number.POSITIVE_INFINITY;
  /** The distance from one cell to the next, and from one line to the next. */
  pitchX = SIZE;
  pitchY = 140;
  cellSize: CellSize = 'large';
  /**
   * The width for the row. If the items need more, their cells get smaller and closer together. If even that isn't
   * enough, they can be scrolled.
   */
  room = Number.POSITIVE_INFINITY;
  /** Whether the names of the items are shown below the cells. */
  named = false;
  private items: readonly PropLike[] = [];
  private dress?: Dress;
  /** The number of cells that `swapNext` has filled so far. */
  private filled = 0;
  /** The size and the distance of the present cells. */
  private size: CellSize = 'large';
  private pitch = SIZE;
  /** Holds the cells while there are too many for the room. */
  private shelf?: Scroller;

  constructor() {
    super();
    this.addEventListener(EngineEvent.REMOVED_FROM_STAGE, () => this.keep(0));
    this.addEventListener(EngineEvent.ADDED_TO_STAGE, () => {
      if (!this.cells.length) this.show(this.items, this.dress);
    });
  }

  /** Shows these items. `dress` is called for each cell. */
  show(items: readonly PropLike[], dress?: Dress): void {
    this.dress = dress;
    this.fill(items, true);
  }

  /**
   * Like `show`, but faster, since the cells aren't emptied first. Use this for rows in a list that scrolls, if no
   * other code adds marks to the cells.
   */
  swap(items: readonly PropLike[]): void {
    this.fill(items, false);
  }

  /**
   * Like `swap`, but each call fills only one more cell. Use this to prepare a row before it can be seen. Returns true
   * when all cells are filled.
   */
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

  /** Like `swap`, with the largest cells that fit into the given width, and close together. */
  fit(items: readonly PropLike[], room: number, largest: CellSize = 'medium'): void {
    this.cellSize = largest;
    this.pitchX = this.cellWidth + GAP;
    this.room = room;
    this.swap(items);
  }

  /**
   * Moves the row to the middle of a scroller's width. A row that is too long begins at the left edge, with enough
   * space for the first name.
   */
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
    const { cellSize, pitchX, room } = this;
    const isTight = (across - 1) * pitchX + widthOf(cellSize) > room;
    this.size = isTight ? sizeFor(room / across, cellSize) : cellSize;
    this.pitch = isTight ? Math.min(pitchX, (room - widthOf(this.size)) / Math.max(1, across - 1)) : pitchX;
    const scrolls = isTight && across > 1 && this.pitch < LEAST_PITCH;
    if (scrolls) this.pitch = SCROLLED_PITCH;
    // The width is that of the cells alone. The names are wider, and would move the row out of the middle.
    this.width = scrolls ? room : across && (across - 1) * this.pitch + widthOf(this.size);
    this.useShelf(scrolls, items);
    this.items = items;
    this.keep(items.length);
  }

  private useShelf(scrolls: boolean, items: readonly PropLike[]): void {
    if (scrolls) {
      this.shelf ??= this.addChild(new Scroller(new Group()));
      this.shelf.scrollPolicyV = 'off';
      this.shelf.width = this.room;
      this.shelf.height = widthOf(this.size) + Math.floor((items.length - 1) / this.perLine) * this.pitchY;
    }
    if (this.shelf) this.shelf.visible = scrolls;
    if (!areEqual(items, this.items)) this.rewind();
  }

  /** Scrolls back to the first item, also if the skin has a scroller around this row. */
  private rewind(): void {
    for (const scroller of [this.shelf, this.parent?.parent]) if (scroller instanceof Scroller) scroller.scrollH = 0;
  }

  private put(item: PropLike, index: number, anew: boolean): void {
    const { cells, perLine, pitch, pitchY, shelf } = this;
    const holder = (shelf?.visible && shelf.viewport) || this;
    cells[index] ??= PropGrid.getPropGrid();
    if (cells[index].parent !== holder) holder.addChild(cells[index]);
    const cell = cells[index];
    if (anew) cell.reset();
    cell.cellSize = this.size;
    cell.nameRoom = pitch;
    cell.setDataByPropVo(toProp(item));
    if (this.named && pitch < LEAST_FOR_NAMES) cell.hideNameLabel();
    else if (this.named) cell.showNameLabel();
    cell.position.set((index % perLine) * pitch, Math.floor(index / perLine) * pitchY);
    this.dress?.(cell, index);
  }

  private keep(count: number): void {
    for (const cell of this.cells.splice(count)) {
      cell.removeFromParent();
      cell.dispose();
    }
  }
}

/** A list that is updated may make new records of the same items. */
const areEqual = (items: readonly PropLike[], others: readonly PropLike[]): boolean =>
  items.length === others.length &&
  items.every(({ tid, count }, i) => tid === others[i].tid && count === others[i].count);

const toProp = (item: PropLike): PropVo => (item instanceof PropVo ? item : awardOf(item));
