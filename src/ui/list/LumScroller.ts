import { requestArrange } from '#engine/display/layoutPass';
import { EngineEvent } from '#engine/events/EngineEvent';
import { type CellSource, List } from '#engine/list/List';

/**
 * The list of all features: records in, cells of one class out, which get their record as `data`. It makes as many
 * cells as fit into its window and uses them again while it scrolls.
 */
export class LumScroller extends List {
  /** A cell was tapped, which the event's `data` names by its index. */
  static readonly ITEM_SELECTED = List.ITEM_TAP;
  static readonly SCROLL_CHANGE = EngineEvent.CHANGE;

  /** Whether the list begins at its start when it comes back, with all cells drawn anew; else it stays as it was. */
  isDeActiveClear = true;
  /** It has left the stage, and nobody sees whether its cells are drawn anew before it comes back. */
  private rests = false;

  constructor(cell: CellSource, width: number, height: number, gapX = 0, gapY = 0, left = 0, top = 0) {
    super(cell, { gapX, gapY, left, top });
    this.setSize(width, height);
    this.addEventListener(EngineEvent.REMOVED_FROM_STAGE, this.onRemoved, this);
    this.addEventListener(EngineEvent.ADDED_TO_STAGE, this.onAdded, this);
  }

  /** So many cells stand in a row, or below each other in a column of a list that goes on to the right. */
  setOrientation(orientation: 'rows' | 'columns', count = 1): void {
    this.arrangement = { ...this.arrangement, perLine: count, sideways: orientation === 'columns' };
  }

  setSize(width: number, height: number): void {
    this.width = width;
    this.height = height;
  }

  /** The selected cell; −1 for none. */
  get itemIndex(): number {
    return this.selectedIndex;
  }

  set itemIndex(value: number) {
    this.selectedIndex = value;
  }

  /** Shows newer records where the list stands; with true it begins anew. */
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
    // Now and not when it comes back, where the window may have chosen something before the list hears of it.
    this.dataProvider = dataProvider;
  }

  private onAdded(): void {
    this.rests = false;
    requestArrange(this);
  }
}
