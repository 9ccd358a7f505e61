import { reportFault } from '../base/fault';
import { Container } from '../display/Container';
import type { DisplayObject, Size } from '../display/DisplayObject';
import { countAsNew, isFrameFull } from '../display/layoutPass';
import { ACROSS, type Direction, DOWN, place, spanOf } from '../layout/box';
import { Group } from '../layout/Group';
import { drawTextsAhead } from '../text/GlyphPipe';
import { betweenFrames } from '../time/betweenFrames';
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

/**
 * The cells that stand abreast. It lies at the list's origin and is there for the renderer: what comes into view is
 * prepared for drawing alone, not with all that is in view already.
 */
class Line extends Container {
  /** Its number in the list; −1 when it is free. */
  at = -1;
  readonly slots: Slot[] = [];
}

/** What a list scrolls: cells for the items in the window, each used again for another item when it has left it. */
export class Cells extends Group {
  private items: readonly unknown[] = [];
  private rule: Arrangement = {};
  private lines = new LineOffsets(0, 0);
  /** In the order of their items. Lines that left the window stay where they are until they are needed elsewhere. */
  private shown: Line[] = [];
  private readonly idle: Line[] = [];
  /** How broad a cell is across the lines' direction. */
  private breadth = 0;
  private first = -1;
  private last = -1;
  private stale = true;
  /** Where the window was last, and whether it came there by going back. */
  private from = 0;
  private isGoingBack = false;
  /** Whether lines in the window still lack their cells, since there were too many for one frame. */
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
    // Their length was taken in a direction that may be another one now.
    for (const line of [...this.shown, ...this.idle]) for (const slot of line.slots) slot.width = Number.NaN;
    this.setItems(this.items, true);
  }

  /** `anew` forgets what was measured; otherwise the list stays as it is where the items take no other room. */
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

  /** Tells the item's cell again what it shows. */
  updateItem(index: number): void {
    const slot = this.slots.find((s) => s.index === index);
    if (slot) this.bind(slot, index);
  }

  /** The cell that has the item, if there is one; it may lie just outside of the window. */
  cellOf(index: number): Cell | null {
    return this.slots.find((slot) => slot.index === index)?.cell ?? null;
  }

  /** The cell that shows the item in the window. */
  shownCellOf(index: number): Cell | null {
    return this.isInWindow(Math.floor(index / this.perLine)) ? this.cellOf(index) : null;
  }

  /** The item whose cell is the object or holds it; −1 for none. */
  indexOf(object: DisplayObject): number {
    return this.slots.find(({ cell }) => cell.contains(object))?.index ?? -1;
  }

  /** The cells that show items, in their order. */
  get all(): Cell[] {
    return this.slots.map(({ cell }) => cell);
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

  /** Those that show an item. */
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

  /**
   * Sees to it that every item of these lines has a cell. A list that begins, and has to make its cells, may leave
   * some of them to the next frames.
   */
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
   * While the window moves, the line that it comes to next is filled before it is seen: most of that is drawing
   * characters that nobody has seen yet, and no frame has to wait for it.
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
   * A group out of the window costs as much to draw as the others. Single cells may stay, but for one in front of the
   * window that is longer than its place, as it may be before it has been measured for its item: it would reach in.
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
    // A group costs a draw call in every frame, which only a line of several cells earns back.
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

  /** Takes off what no item needs any more. */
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
  private sort(): void {
    const { shown, children } = this;
    shown.sort((a, b) => a.at - b.at);
    const put = (line: Line, i: number) => {
      if (children[i] !== line) this.setChildIndex(line, i);
    };
    // A line that has left at the start comes back at the end: seen from there, it alone has to move.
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
