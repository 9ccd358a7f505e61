// Finds what doesn't fit in the topmost window: texts, and cells of items that leave the screen, overlap or are covered.
import type { DisplayObject } from '#engine/display/DisplayObject';
import { Engine } from '#engine/Engine';
import { isInSight, isReached, middleOf, shown } from '#test/tour/screen';
import { textFlaws } from '#test/tour/textFlaws';
import { classesOf, topWindow } from '#test/tour/windows';
import { MarkedCell } from '#ui/item/MarkedCell';

/** The part of a cell's width that may be covered by the next cell, or be outside. The margins of its frame are empty. */
const TOLERANCE = 0.25;

export function flaws(): string[] {
  const window = topWindow();
  if (!window) return [];
  const all = shown();
  const found = new Set(textFlaws(window).values());
  const cells = shown(window).filter((object) => object instanceof MarkedCell);
  for (const [i, cell] of cells.entries()) {
    const { x, y } = middleOf(cell);
    const width = cell.toGlobal({ x: cell.width, y: 0 }).x - cell.toGlobal({ x: 0, y: 0 }).x;
    const room = width * (0.5 - TOLERANCE);
    const isOutside = x < room || x > Engine.getInstance().stage.stageWidth - room;
    if (isOutside && !isMasked(cell)) found.add('an item leaves the screen');
    if (!isInSight(cell, { x, y })) continue;
    if (!isReached(cell, all)) found.add('an item is covered');
    const isNear = (other: DisplayObject) =>
      Math.max(Math.abs(middleOf(other).x - x), Math.abs(middleOf(other).y - y)) < width * (1 - TOLERANCE);
    if (cells.slice(i + 1).some((other) => isNear(other) && isInSight(other, middleOf(other))))
      found.add('items overlap');
  }
  return [...found].map((flaw) => `${classesOf(window)[0]}: ${flaw}`);
}

const isMasked = (object: DisplayObject | null): boolean =>
  object !== null && (Boolean(object.mask) || isMasked(object.parent));
