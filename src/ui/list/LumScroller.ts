import { requestArrange } from '#engine/display/layoutPass';
import { EngineEvent } from '#engine/events/EngineEvent';
import { type CellSource, List } from '#engine/list/List';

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

  /** Shows new records and keeps the scroll position. If `toStart` is true, the list scrolls back to its start. */
  override updateData(records: readonly unknown[] | null = this.dataProvider, toStart = false): void {
    if (toStart) this.dataProvider = records;
    else super.updateData(records ?? []);
  }

  override arrange(): void {
    if (!this.rests) super.arrange();
  }

  private onRemoved(): void {
    const { dataProvider } = this;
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
