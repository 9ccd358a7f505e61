import type { DisplayObject } from '../display/DisplayObject';
import { EngineTouchEvent } from './EngineTouchEvent';
import { hitTest } from './hitTest';

const { TOUCH_BEGIN, TOUCH_TAP } = EngineTouchEvent;
/** What a fingertip covers, in pixels of the stage. */
const FINGERTIP = 56;
/** How far around its point a finger feels: hardly anything is so small that it lies between there and the point. */
const REACH = 12;
/** From where it feels again for what is nearest, if there is anything at all. */
const NEARER = [4, 8];
const DIRECTIONS = [
  [0, -1],
  [0, 1],
  [-1, 0],
  [1, 0],
];

/**
 * What a finger there is meant for. Where nothing at the point itself answers, the nearest small thing that hears taps
 * gets the touch, as if it were as large as a fingertip. What isn't hit has to be searched for all around, so this is
 * for a finger that comes or goes, and not for each of its moves.
 */
export function underFinger(root: DisplayObject, stageX: number, stageY: number): DisplayObject {
  const hit = hitTest(root, stageX, stageY) ?? root;
  const feel = (distance: number) =>
    DIRECTIONS.map(([dx, dy]) => hitTest(root, stageX + dx * distance, stageY + dy * distance));
  const isOther = (near: DisplayObject | null): near is DisplayObject => near !== null && near !== hit;
  // Each search takes time from a frame in which the finger's own work is done, too.
  const around = feel(REACH).filter(isOther);
  if (!around.length) return hit;
  for (const near of [...NEARER.flatMap(feel).filter(isOther), ...around]) {
    const button = whoAnswers(near, hit, TOUCH_TAP);
    if (!button || !isWithinFingertip(button, stageX, stageY)) continue;
    return whoAnswers(hit, near, TOUCH_TAP) || whoAnswers(hit, near, TOUCH_BEGIN) ? hit : near;
  }
  return hit;
}

/** The object, or the nearest that holds it but not the other: a row doesn't compete with its own buttons. */
function whoAnswers(object: DisplayObject, other: DisplayObject, type: string): DisplayObject | null {
  let at: DisplayObject | null = object;
  while (at && !at.contains(other) && !at.hasEventListener(type)) at = at.parent;
  return at?.contains(other) ? null : at;
}

/** What is large enough gains nothing: of a tab that its list has half cut off, only the rest is there to be tapped. */
function isWithinFingertip(button: DisplayObject, stageX: number, stageY: number): boolean {
  const { width, height } = button;
  const middle = button.toGlobal({ x: width / 2, y: height / 2 });
  const corner = button.toGlobal({ x: width, y: height });
  const [halfWidth, halfHeight] = [Math.abs(corner.x - middle.x), Math.abs(corner.y - middle.y)];
  const half = FINGERTIP / 2;
  return (
    Math.min(halfWidth, halfHeight) < half &&
    Math.abs(stageX - middle.x) < Math.max(halfWidth, half) &&
    Math.abs(stageY - middle.y) < Math.max(halfHeight, half)
  );
}
