import { reportFault } from '../base/fault';
import type { DisplayObject, Size } from '../display/DisplayObject';
import { ACROSS, type Direction, DOWN, place, spanOf } from '../layout/box';
import { Group } from '../layout/Group';
import { LineOffsets } from './LineOffsets';

/** Any display object can be a cell. It is told what it shows, its `data` last and anew at every update. */
export interface Cell extends DisplayObject {
  itemIndex?: number;
  selected?: boolean;
  data?: unknown;
}

/** How a list lays out its cells; gaps and margins are in pixels. */
export interface Arrangement {
  /** Cells in a line. */
  perLine?: number;
  /** The lines stand side by side and the list goes on to the right, instead of down. */
  sideways?: boolean;
  gapX?: number;
  gapY?: number;
  left?: number;
  top?: number;
}

/** Stands in for the length of cells that have none yet: a window holds countless lines of nothing. */
const EMPTY_LENGTH = 20;

interface Slot {
  readonly cell: Cell;
  /** −1 when the cell is free. */
  index: number;
  /** The cell's own size when it was measured, and what it takes of the line's direction. */
  width: number;
  height: number;
  length: number;
  /** Where it was put. Whoever moves it from there may do so until its place changes. */
  x: number;
  y: number;
}

/** What a list scrolls: cells for the items in the window, each used again for another item when it has left it. */
export class Cells extends Group {
  private items: readonly unknown[] = [];
  private rule: Arrangement = {};
  private lines = new LineOffsets(0, 0);
  /** In the order of their items. Cells that left the window stay where they are until they are needed elsewhere. */
  private slots: Slot[] = [];
  private readonly idle: Slot[] = [];
  /** How broad a cell is across the lines' direction. */
  private breadth = 0;
  private first = -1;
  private last = -1;
  private stale = true;

  constructor(
    private readonly makeCell: () => Cell,
    private readonly isSelected: (index: number) => boolean,
  ) {
    super();
  }

  get arrangement(): Arrangement {
    return this.rule;
  }

  set arrangement(value: Arrangement) {
    this.rule = value;
    // Their length was taken in a direction that may be another one now.
    for (const slot of [...this.slots, ...this.idle]) slot.width = Number.NaN;
    this.setItems(this.items, true);
  }

  /** `anew` forgets what was measured; otherwise the list stays as it is where the items take no other room. */
  setItems(items: readonly unknown[], anew: boolean): void {
    const { left = 0, top = 0, gapX = 0, gapY = 0, sideways } = this.rule;
    this.items = items;
    if (anew) this.lines = sideways ? new LineOffsets(left, gapX) : new LineOffsets(top, gapY);
    this.lines.count = Math.ceil(items.length / this.perLine);
    for (const slot of this.slots) {
      if (anew || slot.index >= items.length) slot.index = -1;
      else if (slot.index >= 0) this.bind(slot, slot.index);
    }
    this.childSizeChanged();
  }

  /** Tells the item's cell again what it shows. */
  updateItem(index: number): void {
    const slot = this.slots.find((s) => s.index === index);
    if (slot) this.bind(slot, index);
  }

  /** The cell that shows the item, if it has one. */
  cellOf(index: number): Cell | null {
    return this.slots.find((slot) => slot.index === index)?.cell ?? null;
  }

  /** The item whose cell is the object or holds it; −1 for none. */
  indexOf(object: DisplayObject): number {
    let at: DisplayObject | null = object;
    while (at && at.parent !== this) at = at.parent;
    return this.slots.find((slot) => slot.cell === at)?.index ?? -1;
  }

  /** Where the item's line begins. */
  startOf(index: number): number {
    this.measureFirst();
    const last = this.lines.count - 1;
    return last < 0 ? 0 : this.lines.start(Math.min(Math.max(0, Math.floor(index / this.perLine)), last));
  }

  override get contentSize(): Size {
    this.measureFirst();
    const { left = 0, top = 0, gapX = 0, gapY = 0, sideways } = this.rule;
    const { breadth } = this;
    const abreast = Math.min(this.perLine, this.items.length);
    const across = abreast * breadth + Math.max(0, abreast - 1) * (sideways ? gapY : gapX);
    const { end } = this.lines;
    return sideways ? { width: end, height: top + across } : { width: left + across, height: end };
  }

  /** The cells stand where `show` puts them. */
  override arrange(): void {}

  override childSizeChanged(): void {
    this.stale = true;
    super.childSizeChanged();
  }

  /**
   * Fills the window that begins there. Cells may turn out longer than expected: then the answer is by how much
   * the window has to follow, so that what was in it stays, and all has to be looked at again. Null is done.
   */
  show(from: number, room: number): number | null {
    this.measureFirst();
    const first = this.lines.at(from);
    const last = this.lines.at(from + room);
    if (first === this.first && last === this.last && !this.stale) return null;
    this.first = first;
    this.last = last;
    this.stale = false;
    this.fill(first, last);
    this.dismiss();
    const moved = this.measure(first, last);
    this.placeCells();
    return moved;
  }

  private get perLine(): number {
    return Math.max(1, this.rule.perLine ?? 1);
  }

  private get along(): Direction {
    return this.rule.sideways ? ACROSS : DOWN;
  }

  private measureFirst(): void {
    if (this.lines.known || !this.items.length) return;
    this.fill(0, 0);
    this.measure(0, 0);
    this.breadth = spanOf(this.slots[0].cell, this.rule.sideways ? DOWN : ACROSS).length;
  }

  /** Sees to it that every item of these lines has a cell. */
  private fill(first: number, last: number): void {
    const begin = Math.max(0, first * this.perLine);
    const end = Math.min((last + 1) * this.perLine, this.items.length);
    const here = new Set<number>();
    const free: Slot[] = [];
    for (const slot of this.slots) {
      if (slot.index >= begin && slot.index < end) here.add(slot.index);
      else free.push(slot);
    }
    const fresh = new Set<Slot>();
    let taken = 0;
    for (let index = begin; index < end; index++) {
      if (here.has(index)) continue;
      const slot = free[taken++] ?? this.idle.pop() ?? newSlot(this.makeCell());
      if (!slot.cell.parent) {
        this.addChild(slot.cell);
        this.slots.push(slot);
      }
      this.bind(slot, index);
      slot.x = slot.y = Number.NaN;
      fresh.add(slot);
    }
    if (fresh.size) this.sort(fresh);
  }

  /** Takes off what no item needs any more. */
  private dismiss(): void {
    if (!this.slots.some(isFree)) return;
    const free = this.slots.filter(isFree);
    this.slots = this.slots.filter((slot) => !isFree(slot));
    this.idle.push(...free);
    for (const slot of free) this.removeChild(slot.cell);
  }

  private bind(slot: Slot, index: number): void {
    const { cell } = slot;
    slot.index = index;
    // One item that its cell can't show mustn't take the others with it.
    try {
      cell.itemIndex = index;
      cell.selected = this.isSelected(index);
      cell.data = this.items[index];
    } catch (error) {
      reportFault(error, `cell ${index} of a list`);
    }
  }

  /** Cells may hang over their neighbours: which of them is in front mustn't depend on how they came into view. */
  private sort(fresh: ReadonlySet<Slot>): void {
    const { slots } = this;
    slots.sort((a, b) => a.index - b.index);
    slots.forEach((slot, i) => {
      if (fresh.has(slot)) this.setChildIndex(slot.cell, i ? this.getChildIndex(slots[i - 1].cell) + 1 : 0);
    });
  }

  private measure(first: number, last: number): number | null {
    const { lines, along, perLine } = this;
    const lengths = new Map<number, number>();
    for (const slot of this.slots) {
      const line = Math.floor(slot.index / perLine);
      if (line < first || line > last) continue;
      const { width, height } = slot.cell;
      // Only a new size counts: a cell that is scaled up for a moment pushes nobody away.
      if (width !== slot.width || height !== slot.height) {
        slot.width = width;
        slot.height = height;
        slot.length = spanOf(slot.cell, along).length;
      }
      lengths.set(line, Math.max(lengths.get(line) ?? 0, slot.length));
    }
    let anchor = first;
    while (anchor < last && !lines.isMeasured(anchor)) anchor++;
    if (!lines.isMeasured(anchor)) anchor = first;
    const before = lines.start(anchor);
    let moved = false;
    for (const [line, length] of lengths) moved = lines.measured(line, length || EMPTY_LENGTH) || moved;
    return moved ? lines.start(anchor) - before : null;
  }

  private placeCells(): void {
    const { lines, perLine, breadth } = this;
    const { left = 0, top = 0, gapX = 0, gapY = 0, sideways } = this.rule;
    for (const slot of this.slots) {
      if (isFree(slot)) continue;
      const line = Math.floor(slot.index / perLine);
      const abreast = slot.index - line * perLine;
      const x = sideways ? lines.start(line) : left + abreast * (breadth + gapX);
      const y = sideways ? top + abreast * (breadth + gapY) : lines.start(line);
      if (x !== slot.x) place(slot.cell, ACROSS, x, spanOf(slot.cell, ACROSS));
      if (y !== slot.y) place(slot.cell, DOWN, y, spanOf(slot.cell, DOWN));
      slot.x = x;
      slot.y = y;
    }
  }
}

function isFree(slot: Slot): boolean {
  return slot.index < 0;
}

function newSlot(cell: Cell): Slot {
  const { NaN: unknown } = Number;
  return { cell, index: -1, width: unknown, height: unknown, length: 0, x: unknown, y: unknown };
}
