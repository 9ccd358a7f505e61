import type { DisplayObject } from './DisplayObject';
import type { Rectangle } from './Rectangle';

/** A part of a disc, clockwise from one angle to the other. Without angles, it is the whole disc. */
export interface Sector {
  x: number;
  y: number;
  radius: number;
  /** In degrees. 0 is to the right, and 90 is down. */
  start?: number;
  end?: number;
}

/**
 * The visible part of an object, in the object's own coordinates. You can change the numbers of a clip that is in use,
 * for example with a tween. The next frame shows the change, and this is fast.
 */
export type Clip = Rectangle | Sector;

export function isObject(mask: DisplayObject | Clip): mask is DisplayObject {
  return 'hashCode' in mask;
}

/** The start angle of a sector, and how many degrees it covers (360 at most). */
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
