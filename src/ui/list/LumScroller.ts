import type { DisplayObject } from '#engine/display/DisplayObject';
import { requestArrange } from '#engine/display/layoutPass';
import { EngineEvent } from '#engine/events/EngineEvent';
import { type CellSource, List } from '#engine/list/List';
import { ease } from '#engine/time/ease';
import { tween } from '#engine/time/tween';
import { MoveMotionUtil } from '../motion/MoveMotionUtil';
import { KeptRows } from './KeptRows';

const MOVE_TIME = 300;

/**
 * The list that most features use. It shows one cell for each record, and the cell gets the record as `data`. Only as
 * many cells are created as can be seen. While the list scrolls, they are used again for other records.
 */
export class LumScroller extends List {
  /** Sent when a cell is tapped. The event's `data` is the index of the cell. */
  static readonly ITEM_SELECTED = List.ITEM_TAP;
  static readonly SCROLL_CHANGE = EngineEvent.CHANGE;

  /**
   * If true, the list scrolls back to its start and updates all cells each time it comes onto the stage. If false, it
   * stays as it was.
   */
  isDeActiveClear = true;
  /**
   * Returns what identifies a record. If this is set and an update changes the order of the records, the rows slide to
   * their new places. This is only for lists with one column.
   */
  idOf: ((record: never) => unknown) | null = null;
  private kept?: KeptRows<never>;
  /** Whether the list has left the stage. Its cells are then updated only when it comes back. */
  private rests = false;

  constructor(cell: CellSource, width: number, height: number, gapX = 0, gapY = 0, left = 0, top = 0) {
    super(cell, { gapX, gapY, left, top });
    this.setSize(width, height);
    this.addEventListener(EngineEvent.REMOVED_FROM_STAGE, this.onRemoved, this);
    this.addEventListener(EngineEvent.ADDED_TO_STAGE, this.onAdded, this);
  }

  /**
   * Sets how many cells a row has. With 'columns', the list scrolls to the right, and `count` is the number of cells in
   * a column.
   */
  setOrientation(orientation: 'rows' | 'columns', count = 1): void {
    this.arrangement = { ...this.arrangement, perLine: count, sideways: orientation === 'columns' };
  }

  setSize(width: number, height: number): void {
    this.width = width;
    this.height = height;
  }

  /** The index of the selected cell, or −1. */
  get itemIndex(): number {
    return this.selectedIndex;
  }

  set itemIndex(value: number) {
    this.selectedIndex = value;
  }

  /**
   * Lets the rows stay in their order until the list leaves the stage. This is for shops that would otherwise move an
   * item to the end when it is sold out. `idOf` returns what identifies a record.
   */
  keepOrder(idOf: (record: never) => unknown): void {
    this.kept = new KeptRows(idOf);
  }

  /** Shows new records and keeps the scroll position. If `toStart` is true, the list scrolls back to its start. */
  override updateData(data: readonly unknown[] | null = this.dataProvider, toStart = false): void {
    const records = this.kept?.inOrder((data ?? []) as never[]) ?? data ?? [];
    if (toStart) this.dataProvider = records;
    else if (this.idOf && !this.rests && this.dataProvider.length) this.moveRows(records as never[], this.idOf);
    else super.updateData(records);
  }

  /** Lets the visible rows slide in from the right, one after the other. */
  slideIn(): void {
    const lines = new Set(this.shownCells.map(({ parent }) => parent as DisplayObject));
    for (const [turn, line] of [...lines].entries()) MoveMotionUtil.moveOutInItem(line, 0, turn);
  }

  override arrange(): void {
    if (!this.rests) super.arrange();
  }

  /** Moves the lines that hold the cells, since the list places only the cells. */
  private moveRows(records: readonly never[], idOf: (record: never) => unknown): void {
    const lineAt = (index: number) => this.getItemByIndex(index)?.parent;
    const before = this.dataProvider as readonly never[];
    const places = new Map(before.map((record, i) => [idOf(record), this.startOf(i) + (lineAt(i)?.y ?? 0)]));
    super.updateData(records);
    for (const [i, record] of records.entries()) {
      const line = lineAt(i);
      const place = this.startOf(i);
      const y = (places.get(idOf(record)) ?? place) - place;
      // Sums of fractions aren't exact. A row that only continues its way must not start again.
      if (!line || Math.abs(y - line.y) < 1) continue;
      line.y = y;
      tween(line.position, { replace: true }).to({ y: 0 }, MOVE_TIME, ease.quad.inOut);
    }
  }

  private onRemoved(): void {
    const { dataProvider } = this;
    this.kept?.clear();
    if (!this.isDeActiveClear) return;
    this.rests = true;
    // The list is reset now and not when it comes back. By then, the window may already have selected a cell.
    this.dataProvider = dataProvider;
  }

  private onAdded(): void {
    this.rests = false;
    requestArrange(this);
  }
}
