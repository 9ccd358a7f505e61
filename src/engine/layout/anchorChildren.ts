/*
 * Turns the anchors of children into positions and sizes, and works out the reverse: how large a
 * parent must be to hold them. Both ways handle each direction on its own, through the member
 * names in `ACROSS` and `DOWN`. Placing needs the parent's size, while measuring must not ask for
 * it, since that size may come from the result.
 */
import type { DisplayObject, Size } from '../display/DisplayObject';
import { ACROSS, type Direction, DOWN, naturalLength, place, relax, spanOf, stretch } from './box';
import type { Anchors, HeightShare } from './Layout';

/** Places the children that have anchors. The others keep their position. */
export function anchorChildren(parent: DisplayObject): void {
  // The parent's size is read only if a child needs it, since it may depend on all children.
  let size: Size | null = null;
  for (const child of parent.children) {
    const { anchors } = child;
    if (!anchors) continue;
    size ??= { width: parent.width, height: parent.height };
    anchor(child, anchors, ACROSS, size.width);
    if (anchors.share) spread(child, anchors.share, size.height);
    else anchor(child, anchors, DOWN, size.height);
  }
}

function anchor(child: DisplayObject, anchors: Anchors, direction: Direction, room: number): void {
  const { near, far, center, percent, start } = read(anchors, direction);
  // A percentage wins over two opposite distances. These still count for the position below, where
  // `near` comes before `far`.
  if (percent !== undefined) stretch(child, direction, (room * percent) / 100);
  else if (near !== undefined && far !== undefined) stretch(child, direction, room - near - far);
  else relax(child, direction);
  if (start !== undefined) child[direction.at] = room - start;
  if (near === undefined && far === undefined && center === undefined) return;
  // Measured only now, because stretching or relaxing has just changed the length.
  const span = spanOf(child, direction);
  if (center !== undefined) place(child, direction, (room - span.length) / 2 + center, span);
  else place(child, direction, near ?? room - (far ?? 0) - span.length, span);
}

/**
 * With a design height of 1000, a room of 1200 and `above` 0.5, the part moves down by 100. In a
 * lower room the surplus is negative, and the part moves up.
 */
function spread(child: DisplayObject, { of, y, height, above, within }: HeightShare, room: number): void {
  const surplus = room - of;
  child.y = y + Math.round(surplus * above);
  if (within) stretch(child, DOWN, height + Math.round(surplus * within));
}

/**
 * The size that the parent needs for all its children. For a child with anchors, this includes its distances to the
 * edges.
 */
export function anchoredSize(parent: DisplayObject): Size {
  let width = 0;
  let height = 0;
  for (const child of parent.children) {
    width = Math.max(width, reach(child, ACROSS));
    height = Math.max(height, reach(child, DOWN));
  }
  return { width, height };
}

function reach(child: DisplayObject, direction: Direction): number {
  if (direction === DOWN && child.anchors?.share) return child.anchors.share.of;
  if (child.anchors) {
    const { near, far, center, percent, start } = read(child.anchors, direction);
    // The top of the child lies this far above the lower edge, so this height is enough to keep it
    // inside, whatever the child's own height is.
    if (start !== undefined) return start;
    const stretched = percent !== undefined || (near !== undefined && far !== undefined);
    // The natural length is used for a stretched child. Its current length comes from the parent,
    // which could then not shrink again.
    const length = stretched ? naturalLength(child, direction) : spanOf(child, direction).length;
    // An offset from the middle needs room on both sides: a length of 100 with an offset of -20
    // needs 140.
    if (center !== undefined) return length + 2 * Math.abs(center);
    if (near !== undefined || far !== undefined) return length + (near ?? 0) + (far ?? 0);
    if (stretched) return child[direction.at] + length;
  }
  const span = spanOf(child, direction);
  return child[direction.at] + span.from + span.length;
}

function read(anchors: Anchors, direction: Direction) {
  return {
    near: anchors[direction.near],
    far: anchors[direction.far],
    center: anchors[direction.center],
    percent: anchors[direction.percent],
    start: direction === DOWN ? anchors.fromBottom : undefined,
  };
}
