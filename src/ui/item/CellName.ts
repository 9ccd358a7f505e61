import type { Group } from '#engine/layout/Group';
import { Label } from '../text/Label';
import { readable } from './cellSizes';
import { paintName } from './paintName';

const SIZE = 20;
/** The room for a name, if the cell's row doesn't give it another one, and the gap to the next name. */
const ROOM = 124;
const GAP = 4;

/** The text below an item's cell. It is the item's name, or another text in place of that. */
export class CellName {
  /** How far the next cell is away. A text that is longer gets smaller, and then takes a second line. */
  room = ROOM;
  size = SIZE;
  /** Shown in place of the item's name. It may have markup. */
  markup: string | null = null;
  private label: Label | null = null;

  constructor(private readonly cell: Group) {}

  show(y: number): void {
    if (!this.label) {
      this.label = this.cell.addChild(Label.getLabel());
      this.label.textAlign = 'center';
    }
    this.label.y = y;
  }

  hide(): void {
    this.label?.removeFromParent();
    this.label?.dispose();
    this.label = null;
  }

  /** Resets the room and the size, which stay while the cell shows one item after the other. */
  reset(): void {
    this.room = ROOM;
    this.size = SIZE;
  }

  /** Writes the text, if it is shown. */
  write(name: string, quality: number): void {
    const { label, cell, markup } = this;
    if (!label) return;
    const scale = cell.scale.x;
    const least = readable(0, scale);
    paintName(label, quality);
    label.width = this.room / scale - GAP;
    label.x = (cell.width - label.width) / 2;
    label.size = readable(this.size, scale);
    if (markup === null) label.text = name;
    else label.htmlText = markup;
    while (label.layout.lines.length > 1 && label.size > least) label.size--;
  }
}
