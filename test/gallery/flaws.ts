// Finds what doesn't fit in the topmost window: texts, and cells of items that leave the screen, overlap or are covered.
import type { DisplayObject } from '#engine/display/DisplayObject';
import { Engine } from '#engine/Engine';
import { isInSight, isReached, middleOf, shown } from '#test/tour/screen';
import { textFlaws } from '#test/tour/textFlaws';
import { classesOf, topWindow } from '#test/tour/windows';
import { MarkedCell } from '#ui/item/MarkedCell';
import { run } from './byHand';

/** The part of a cell's width that may be covered by the next cell, or be outside. The margins of its frame are empty. */
const TOLERANCE = 0.25;
/** The milliseconds between the two looks. */
const LATER = 300;

/** What is there only for a moment belongs to an animation, so this looks twice. */
export async function flaws(): Promise<string[]> {
  const window = topWindow();
  const found = window ? flawsOf(window) : new Map<string, string>();
  if (!window || !found.size) return [];
  await run(LATER);
  const later = flawsOf(window);
  const lasting = [...found].filter(([key]) => later.has(key));
  return [...new Set(lasting.map(([, flaw]) => `${classesOf(window)[0]}: ${flaw}`))];
}

/** Each flaw by a key that contains its place, if the place matters. */
function flawsOf(window: DisplayObject): Map<string, string> {
  const found = textFlaws(window);
  const note = (flaw: string) => found.set(flaw, flaw);
  const all = shown();
  const cells = shown(window).filter((object) => object instanceof MarkedCell);
  for (const [i, cell] of cells.entries()) {
    const { x, y } = middleOf(cell);
    const width = cell.toGlobal({ x: cell.width, y: 0 }).x - cell.toGlobal({ x: 0, y: 0 }).x;
    const room = width * (0.5 - TOLERANCE);
    const isOutside = x < room || x > Engine.getInstance().stage.stageWidth - room;
    if (isOutside && !isMasked(cell)) note('an item leaves the screen');
    if (!isInSight(cell, { x, y })) continue;
    if (!isReached(cell, all) && !isVeiled(cell)) note('an item is covered');
    const isNear = (other: DisplayObject) =>
      Math.max(Math.abs(middleOf(other).x - x), Math.abs(middleOf(other).y - y)) < width * (1 - TOLERANCE);
    if (cells.slice(i + 1).some((other) => isNear(other) && isInSight(other, middleOf(other)))) note('items overlap');
  }
  return found;
}

/** Whether a light or an area for taps lies over the whole cell. */
function isVeiled(cell: DisplayObject): boolean {
  const { x, y } = middleOf(cell);
  const veil = Engine.getInstance().touch.findTarget(x, y);
  const start = veil.toLocal(cell.toGlobal({ x: 0, y: 0 }));
  const end = veil.toLocal(cell.toGlobal({ x: cell.width, y: cell.height }));
  const margin = cell.width * TOLERANCE;
  return start.x > -margin && start.y > -margin && end.x < veil.width + margin && end.y < veil.height + margin;
}

const isMasked = (object: DisplayObject | null): boolean =>
  object !== null && (Boolean(object.mask) || isMasked(object.parent));
