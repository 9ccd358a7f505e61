import type { Matrix } from 'pixi.js';
import type { DisplayObject } from './DisplayObject';

/** A rectangle by its edges; empty where they are the wrong way round. */
export interface Box {
  readonly minX: number;
  readonly minY: number;
  readonly maxX: number;
  readonly maxY: number;
}

/** What this file uses of a display object's inner side. */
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

/** Comparisons with it fail, so that no point counts as outside; what holds such an object is everywhere, too. */
export const EVERYWHERE: Box = { minX: Number.NaN, minY: Number.NaN, maxX: Number.NaN, maxY: Number.NaN };

/** Corners are rounded on their way to the parent's coordinates, and points on their way back. */
const ROUNDING = 0.01;

/**
 * Whether neither the object nor anything that it holds is at the point, in the parent's coordinates. Searches for a
 * touch pass most of the screen at this glance; false may also mean that nobody has looked yet.
 */
export function isOutOfReach(object: DisplayObject, x: number, y: number): boolean {
  const { _reach: reach } = object as Reaching;
  return reach !== null && (x < reach.minX || x > reach.maxX || y < reach.minY || y > reach.maxY);
}

/** Keeps for later searches how far the object reaches with all that it holds, hidden parts and masked ones too. */
export function keepReach(object: DisplayObject): void {
  reachOf(object as Reaching);
}

/** To be called when the object has moved, or when its size or what it holds has changed. */
export function forgetReach(object: DisplayObject): void {
  // Whoever holds an object whose reach isn't known doesn't know his own either.
  for (let at: Reaching | null = object as Reaching; at?._reach; at = at.parent) at._reach = null;
}

function reachOf(object: Reaching): Box {
  object._reach ??= toParent(object, ownReach(object));
  return object._reach;
}

/** In the object's own coordinates. */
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
