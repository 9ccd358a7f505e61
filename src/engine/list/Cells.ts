import { reportFault } from '../base/fault';
import { Container } from '../display/Container';
import type { DisplayObject, Size } from '../display/DisplayObject';
import { countAsNew, isFrameFull } from '../display/layoutPass';
import { ACROSS, type Direction, DOWN, place, spanOf } from '../layout/box';
import { Group } from '../layout/Group';
import { drawTextsAhead } from '../text/GlyphPipe';
import { betweenFrames } from '../time/betweenFrames';
import { LineOffsets } from './LineOffsets';

/**
 * A cell of a list. Any display object can be one. The list sets these members, with `data` as the last one, and again
 * at every update.
 */
export interface Cell extends DisplayObject {
  itemIndex?: number;
  selected?: boolean;
  data?: unknown;
}

/** How the cells of a list are placed. Gaps and margins are in pixels. */
export interface Arrangement {
  /** The number of cells in a line. */
  perLine?: number;
  /** Whether the list scrolls to the right. Then its lines are columns. */
  sideways?: boolean;
  gapX?: number;
  gapY?: number;
  left?: number;
  top?: number;
}

/**
 * The length that is used for a cell without any size. Otherwise an endless number of such cells would fit into the
 * list.
 */
const EMPTY_LENGTH = 20;

interface Slot {
  readonly cell: Cell;
  /** The index of the item that the cell shows, or −1. */
  index: number;
  /** The cell's size when it was measured, and its length in the direction in which the list scrolls. */
  width: number;
  height: number;
  length: number;
  /**
   * The position that the list has given to the cell. Other code can move the cell, until the list gives it a new
   * position.
   */
  x: number;
  y: number;
}

/**
 * The cells of one line. The list places only the cells, so animations can move the line. They end at 0. Lines with
 * several cells are render groups, so that the engine prepares only a new line for drawing, and not all the others
 * again.
 */
class Line extends Container {
  /** The number of the line in the list, or −1 if it isn't used. */
  at = -1;
  readonly slots: Slot[] = [];
}

/**
 * The content of a list. There are cells only for the visible items. A cell that was scrolled out of view is used again
 * for another item.
 */
export class Cells extends Group {
  private items: readonly unknown[] = [];
  private rule: Arrangement = {};
  private lines = new LineOffsets(0, 0);
  /**
   * The lines in the order of their items. A line that was scrolled out of view stays here until it is needed for other
   * items.
   */
  private shown: Line[] = [];
  private readonly idle: Line[] = [];
  /** The distance that one cell needs within its line. */
  private breadth = 0;
  private first = -1;
  private last = -1;
  private stale = true;
  /** The last scroll position, and whether the last movement led back towards the start of the list. */
  private from = 0;
  private isGoingBack = false;
  /** Whether some visible lines have no cells yet, since there were too many for one frame. */
  unfinished = false;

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
    // The cells have to be measured again, since the list may scroll in another direction now.
    for (const line of [...this.shown, ...this.idle]) for (const slot of line.slots) slot.width = Number.NaN;
    this.setItems(this.items, true);
  }

  /** Sets the items. If `anew` is true, all lengths are measured again. Otherwise the scroll position stays. */
  setItems(items: readonly unknown[], anew: boolean): void {
    const { left = 0, top = 0, gapX = 0, gapY = 0, sideways } = this.rule;
    this.items = items;
    if (anew) this.lines = sideways ? new LineOffsets(left, gapX) : new LineOffsets(top, gapY);
    this.lines.count = Math.ceil(items.length / this.perLine);
    if (anew) for (const line of this.shown) line.at = -1;
    for (const slot of this.slots) {
      if (anew || slot.index >= items.length) slot.index = -1;
      else this.bind(slot, slot.index);
    }
    this.childSizeChanged();
  }

  /** Passes the item to its cell again. */
  updateItem(index: number): void {
    const slot = this.slots.find((s) => s.index === index);
    if (slot) this.bind(slot, index);
  }

  /** The cell that has this item, or null. The cell may be just outside of the visible area. */
  cellOf(index: number): Cell | null {
    return this.slots.find((slot) => slot.index === index)?.cell ?? null;
  }

  /** The cell that has this item, or null if it isn't visible. */
  shownCellOf(index: number): Cell | null {
    return this.isInWindow(Math.floor(index / this.perLine)) ? this.cellOf(index) : null;
  }

  /** The index of the item whose cell is `object` or contains it. −1 if there is none. */
  indexOf(object: DisplayObject): number {
    return this.slots.find(({ cell }) => cell.contains(object))?.index ?? -1;
  }

  /** Whether the items or their sizes have changed since `show` placed the cells, or some lines still have no cells. */
  get isBehind(): boolean {
    return this.stale || this.unfinished;
  }

  /** The cells that have an item, in the order of the items. */
  get all(): Cell[] {
    return this.slots.map(({ cell }) => cell);
  }

  /** The position at which the line of an item begins. */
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

  /** `show` places the cells, so there is nothing to do here. */
  override arrange(): void {}

  override childSizeChanged(): void {
    this.stale = true;
    super.childSizeChanged();
  }

  /**
   * Fills the visible area, which begins at `from`. Only then is the real length of new cells known. If it differs from
   * the expected one, this returns by how much to scroll so that the visible items stay in place, and has to be called
   * again. Null means that everything is done.
   */
  show(from: number, room: number): number | null {
    this.measureFirst();
    const first = this.lines.at(from);
    const last = this.lines.at(from + room);
    if (from !== this.from) {
      this.isGoingBack = from < this.from;
      this.from = from;
      betweenFrames(this.bringNext);
    }
    if (first === this.first && last === this.last && !this.stale && !this.unfinished) return null;
    this.first = first;
    this.last = last;
    this.stale = false;
    this.fill(first, last);
    this.dismiss();
    for (const line of this.shown) line.visible = this.isDrawn(line);
    const moved = this.measure(first, last);
    this.placeCells();
    return moved;
  }

  /** The slots whose cell has an item. */
  private get slots(): Slot[] {
    const used: Slot[] = [];
    for (const { slots } of this.shown) for (const slot of slots) if (!isFree(slot)) used.push(slot);
    return used;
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

  /** Gives a cell to every item of these lines. A new list may create some of its cells only in the next frames. */
  private fill(first: number, last: number): void {
    const begin = Math.max(0, first);
    const end = Math.min(last + 1, this.lines.count);
    const free = this.shown.filter(({ at }) => at < begin || at >= end);
    this.unfinished = false;
    for (let at = begin; at < end && !this.unfinished; at++) {
      const line = this.shown.find((shown) => shown.at === at) ?? free.shift() ?? this.idle.pop();
      if (line) this.putLine(line, at);
      else if (begin === 0 && at > 0 && isFrameFull()) this.unfinished = true;
      else countAsNew(this.putLine(new Line(), at));
    }
    this.sort();
  }

  /**
   * Fills the line that comes next while the list scrolls, before it is visible. Drawing its new characters takes long,
   * so this is done between two frames.
   */
  private readonly bringNext = (): void => {
    const { shown, first, last } = this;
    const at = this.isGoingBack ? first - 1 : last + 1;
    if (!this.stage || this.stale || this.unfinished || at < 0 || at >= this.lines.count) return;
    if (shown.some((line) => line.at === at)) return;
    const line = shown.find((other) => other.at < first || other.at > last) ?? this.idle.pop() ?? new Line();
    line.visible = this.isDrawn(this.putLine(line, at));
    this.sort();
    this.placeCells();
    drawTextsAhead(line);
  };

  private isInWindow(line: number): boolean {
    return line >= this.first && line <= this.last;
  }

  /**
   * Whether a line is drawn. A line outside of the visible area is hidden if it is a render group, since that would
   * cost time in every frame. A line with a single cell isn't hidden, with one exception: a cell before the visible
   * area that hasn't been measured may be longer than its place, and would reach into the visible area.
   */
  private isDrawn({ at, isRenderGroup, slots }: Line): boolean {
    if (this.isInWindow(at)) return true;
    const { lines, along } = this;
    return (
      !isRenderGroup && (at > this.last || spanOf(slots[0].cell, along).length <= lines.start(at + 1) - lines.start(at))
    );
  }

  private putLine(line: Line, at: number): Line {
    if (!line.parent) this.shown.push(this.addChild(line));
    line.at = at;
    this.fillLine(line);
    return line;
  }

  private fillLine(line: Line): void {
    const { perLine } = this;
    // A render group costs a draw call in every frame. This is worth it only for a line with several cells.
    line.isRenderGroup = perLine > 1;
    const begin = line.at * perLine;
    const count = Math.min(perLine, this.items.length - begin);
    for (let i = 0; i < count; i++) {
      line.slots[i] ??= newSlot(this.makeCell());
      const slot = line.slots[i];
      if (slot.index === begin + i) continue;
      if (!slot.cell.parent) line.addChild(slot.cell);
      this.bind(slot, begin + i);
      slot.x = slot.y = Number.NaN;
    }
    for (let i = count; i < line.slots.length; i++) line.slots[i].index = -1;
  }

  /** Removes the cells and lines that have no item. */
  private dismiss(): void {
    for (const line of this.shown) {
      for (const slot of line.slots) if (isFree(slot)) line.removeChild(slot.cell);
      if (line.numChildren) continue;
      line.at = -1;
      this.idle.push(this.removeChild(line));
    }
    this.shown = this.shown.filter(({ parent }) => parent);
  }

  private bind(slot: Slot, index: number): void {
    const { cell } = slot;
    slot.index = index;
    // If a cell fails to show its item, the other cells must still be shown.
    try {
      cell.itemIndex = index;
      cell.selected = this.isSelected(index);
      cell.data = this.items[index];
    } catch (error) {
      reportFault(error, `cell ${index} of a list`);
    }
  }

  /**
   * Sorts the lines by their number. Cells can overlap, and which of them is in front must not depend on the direction
   * of scrolling.
   */
  private sort(): void {
    const { shown, children } = this;
    shown.sort((a, b) => a.at - b.at);
    const put = (line: Line, i: number) => {
      if (children[i] !== line) this.setChildIndex(line, i);
    };
    // Usually one line has moved from the start to the end, or back. The loop begins at the side where only this line
    // has to be moved.
    if (shown.indexOf(children[0] as Line) <= shown.length / 2) shown.forEach(put);
    else for (let i = shown.length - 1; i >= 0; i--) put(shown[i], i);
  }

  private measure(first: number, last: number): number | null {
    const { lines, along, perLine } = this;
    const lengths = new Map<number, number>();
    for (const slot of this.slots) {
      const line = Math.floor(slot.index / perLine);
      if (line < first || line > last) continue;
      const { width, height } = slot.cell;
      // A cell is measured again only if its size has changed. A cell that is scaled up for an animation doesn't move
      // the others.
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
