import type { Matrix } from 'pixi.js';
import type { DisplayObject } from './DisplayObject';

/** A rectangle, given by its edges. If `minX` is greater than `maxX`, it is empty. */
export interface Box {
  readonly minX: number;
  readonly minY: number;
  readonly maxX: number;
  readonly maxY: number;
}

/** The internal members of display objects that this file uses. */
interface Reaching extends DisplayObject {
  readonly children: readonly Reaching[];
  readonly parent: Reaching | null;
  readonly localTransform: Matrix;
  updateLocalTransform(): void;
  _reach: Box | null;
}

export const NOWHERE: Box = {
  minX: Number.POSITIVE_INFINITY,
  minY: Number.POSITIVE_INFINITY,
  maxX: Number.NEGATIVE_INFINITY,
  maxY: Number.NEGATIVE_INFINITY,
};

/**
 * An area without limits. Comparisons with NaN are always false, so no point is outside of it. The same is then true
 * for the areas of all parents.
 */
export const EVERYWHERE: Box = { minX: Number.NaN, minY: Number.NaN, maxX: Number.NaN, maxY: Number.NaN };

/** A tolerance for rounding errors, since corners and points are converted between coordinates. */
const ROUNDING = 0.01;

/**
 * Whether a point is outside of the object and all its children. The point is in the parent's coordinates. With this, a
 * search for the touched object can skip most of the screen. If the area hasn't been measured yet, this returns false.
 */
export function isOutOfReach(object: DisplayObject, x: number, y: number): boolean {
  const { _reach: reach } = object as Reaching;
  return reach !== null && (x < reach.minX || x > reach.maxX || y < reach.minY || y > reach.maxY);
}

/**
 * Measures the area of an object with all its children, and saves it for later searches. Hidden and masked parts are
 * included.
 */
export function keepReach(object: DisplayObject): void {
  reachOf(object as Reaching);
}

/** Call this when an object has moved, or when its size or its children have changed. */
export function forgetReach(object: DisplayObject): void {
  // The loop ends at the first parent without a saved area, since the parents above it have none either.
  for (let at: Reaching | null = object as Reaching; at?._reach; at = at.parent) at._reach = null;
}

function reachOf(object: Reaching): Box {
  object._reach ??= toParent(object, ownReach(object));
  return object._reach;
}

/** The area of an object and its children, in its own coordinates. */
function ownReach(object: Reaching): Box {
  let { minX, minY, maxX, maxY } = object.coverage;
  for (const child of object.children) {
    const reach = reachOf(child);
    minX = Math.min(minX, reach.minX);
    minY = Math.min(minY, reach.minY);
    maxX = Math.max(maxX, reach.maxX);
    maxY = Math.max(maxY, reach.maxY);
  }
  return { minX, minY, maxX, maxY };
}

function toParent(object: Reaching, { minX, minY, maxX, maxY }: Box): Box {
  if (minX > maxX || minY > maxY) return NOWHERE;
  object.updateLocalTransform();
  const { a, b, c, d, tx, ty } = object.localTransform;
  return {
    minX: tx + Math.min(a * minX, a * maxX) + Math.min(c * minY, c * maxY) - ROUNDING,
    minY: ty + Math.min(b * minX, b * maxX) + Math.min(d * minY, d * maxY) - ROUNDING,
    maxX: tx + Math.max(a * minX, a * maxX) + Math.max(c * minY, c * maxY) + ROUNDING,
    maxY: ty + Math.max(b * minX, b * maxX) + Math.max(d * minY, d * maxY) + ROUNDING,
  };
}
