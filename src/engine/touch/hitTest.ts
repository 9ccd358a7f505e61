import { asPixi } from '../display/asDisplay';
import { clipContains, isObject } from '../display/Clip';
import type { DisplayObject } from '../display/DisplayObject';
import { isOutOfReach, keepReach } from '../display/reach';

/**
 * Returns the object below `root` that takes a touch at this point of the stage. Null if there is none. If the topmost
 * object at the point takes no touches, an object behind it in the same parent gets the touch. If there is none, the
 * parent gets it, and otherwise the objects behind the parent.
 */
export function hitTest(root: DisplayObject, stageX: number, stageY: number): DisplayObject | null {
  const { x, y } = root.toLocal({ x: stageX, y: stageY });
  const hit = find(root, x, y, false);
  return hit?.touchEnabled ? hit : null;
}

/**
 * Finds the topmost object at the point, if possible one that takes touches. `wanted` is true if the object or one of
 * its parents takes touches, so that a hit on any picture counts. If it is false, thousands of pictures can be skipped.
 */
function find(object: DisplayObject, x: number, y: number, wanted: boolean): DisplayObject | null {
  if (!insideMask(object, x, y)) return null;
  const { children } = object;
  // If the object covers the point itself, as a map does, its pictures needn't be searched. Only children that take
  // touches themselves still matter.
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
    // The area of the child is saved, so that the next search can skip it. Most objects don't move, so this is needed
    // only once.
    if (!hit && (useful || child.touchEnabled)) keepReach(child);
    if (!hit) continue;
    if (!object.touchChildren) return object;
    if (hit.touchEnabled) return hit;
    found = true;
  }
  return found ? object : null;
}

/** Whether the object or one of its children takes touches. */
function touchable(object: DisplayObject): boolean {
  return object.touchEnabled || (object.touchChildren && object.children.some(touchable));
}

/** Converts a point to the child's coordinates. Null if the child is hidden or is used as a mask. */
function enter(child: DisplayObject, x: number, y: number): { x: number; y: number } | null {
  const pixi = asPixi(child);
  // In PixiJS, `measurable` is false only for objects that are used as a mask.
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

/** Whether the object or one of its children covers the point. */
function covered(object: DisplayObject, x: number, y: number): boolean {
  return (
    object.covers(x, y) ||
    object.children.some((child) => {
      const at = enter(child, x, y);
      return at !== null && covered(child, at.x, at.y);
    })
  );
}
