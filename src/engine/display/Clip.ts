import type { DisplayObject } from './DisplayObject';
import type { Rectangle } from './Rectangle';

/** A piece of a disc, from one angle clockwise to the other; the whole disc when no angles are given. */
export interface Sector {
  x: number;
  y: number;
  radius: number;
  /** Degrees, clockwise from three o'clock. */
  start?: number;
  end?: number;
}

/**
 * The part of an object that is shown, in its own coordinates. Keep the record to change its numbers: the next
 * frame follows them, at hardly any cost, so they may be tweened.
 */
export type Clip = Rectangle | Sector;

export function isObject(mask: DisplayObject | Clip): mask is DisplayObject {
  return 'hashCode' in mask;
}

/** The angles that a sector covers; more than a full turn is a full turn. */
export function sweepOf({ start = 0, end = start + 360 }: Sector): { start: number; sweep: number } {
  return { start, sweep: Math.min(360, Math.max(0, end - start)) };
}

export function clipContains(clip: Clip, x: number, y: number): boolean {
  const dx = x - clip.x;
  const dy = y - clip.y;
  if ('width' in clip) return dx >= 0 && dy >= 0 && dx < clip.width && dy < clip.height;
  if (dx * dx + dy * dy >= clip.radius * clip.radius) return false;
  const { start, sweep } = sweepOf(clip);
  const angle = (Math.atan2(dy, dx) * 180) / Math.PI - start;
  return angle - Math.floor(angle / 360) * 360 < sweep;
}
