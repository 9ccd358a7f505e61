import { asPixi } from '../display/asDisplay';
import { clipContains, isObject } from '../display/Clip';
import type { DisplayObject } from '../display/DisplayObject';
import { isOutOfReach, keepReach } from '../display/reach';

/**
 * The touchable object at a stage point, below `root`; null leaves the touch to the root. What isn't touchable
 * counts for the nearest touchable object that holds it; where there is none, the touch goes to what lies behind.
 */
export function hitTest(root: DisplayObject, stageX: number, stageY: number): DisplayObject | null {
  const { x, y } = root.toLocal({ x: stageX, y: stageY });
  const hit = find(root, x, y, false);
  return hit?.touchEnabled ? hit : null;
}

/**
 * Finds the topmost object at the point, a touchable one if possible. `wanted` says that the object or one that
 * holds it would take a hit on anything; without that, thousands of pictures are passed over at a glance.
 */
function find(object: DisplayObject, x: number, y: number, wanted: boolean): DisplayObject | null {
  if (!insideMask(object, x, y)) return null;
  const { children } = object;
  // What is there all over, such as a map, spares us the search among its pictures: only others' touches matter.
  let found = wanted && object.covers(x, y);
  if (found && !object.touchChildren) return object;
  for (let i = children.length - 1; i >= 0; i--) {
    const child = children[i];
    if (isOutOfReach(child, x, y)) continue;
    const useful = wanted && !found;
    if (child.touchThrough || (!useful && !touchable(child))) continue;
    const at = enter(child, x, y);
    if (!at) continue;
    const hit = find(child, at.x, at.y, useful || child.touchEnabled);
    // Most of the screen stands still, and so needs only one such search.
    if (!hit && (useful || child.touchEnabled)) keepReach(child);
    if (!hit) continue;
    if (!object.touchChildren) return object;
    if (hit.touchEnabled) return hit;
    found = true;
  }
  return found ? object : null;
}

/** Whether a touch could go to the object or to anything below it. */
function touchable(object: DisplayObject): boolean {
  return object.touchEnabled || (object.touchChildren && object.children.some(touchable));
}

/** The point in the child's coordinates; null when the child isn't shown as itself. */
function enter(child: DisplayObject, x: number, y: number): { x: number; y: number } | null {
  const pixi = asPixi(child);
  // An object that serves as a mask is the one thing that PixiJS doesn't measure.
  if (!child.visible || !pixi.measurable) return null;
  pixi.updateLocalTransform();
  const { a, b, c, d, tx, ty } = pixi.localTransform;
  const area = a * d - b * c;
  if (area === 0) return null;
  const dx = x - tx;
  const dy = y - ty;
  return { x: (d * dx - c * dy) / area, y: (a * dy - b * dx) / area };
}

function insideMask(object: DisplayObject, x: number, y: number): boolean {
  const { mask } = object;
  if (!mask) return true;
  if (!isObject(mask)) return clipContains(mask, x, y);
  const point = mask.toLocal({ x, y }, object);
  return covered(mask, point.x, point.y);
}

/** Whether anything at or below the object is there at the point. */
function covered(object: DisplayObject, x: number, y: number): boolean {
  return (
    object.covers(x, y) ||
    object.children.some((child) => {
      const at = enter(child, x, y);
      return at !== null && covered(child, at.x, at.y);
    })
  );
}
