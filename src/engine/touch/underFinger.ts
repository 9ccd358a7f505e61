import type { DisplayObject } from '../display/DisplayObject';
import { EngineTouchEvent } from './EngineTouchEvent';
import { hitTest } from './hitTest';

/** An object with a listener to one of these events can be tapped. */
const ANSWERED = [EngineTouchEvent.TOUCH_TAP, EngineTouchEvent.TOUCH_BEGIN];
/** The size of a fingertip in pixels of the stage. */
export const FINGERTIP = 56;
/**
 * The search for a small button tests the corners of a square with this size. It finds every object that is at least as
 * large as the square.
 */
const SQUARE = FINGERTIP / 2;
const CORNERS = [
  [-1, -1],
  [1, -1],
  [-1, 1],
  [1, 1],
].map(([x, y]) => ({ x: (x * SQUARE) / 2, y: (y * SQUARE) / 2 }));

/**
 * Returns the object for a touch at this point. If nothing at the point can be tapped, the nearest small button gets
 * the touch, as if it were as large as a fingertip. This needs five searches of the screen, so use it only for the
 * start and the end of a touch, and not for moves.
 */
export function underFinger(root: DisplayObject, stageX: number, stageY: number): DisplayObject {
  const hit = hitTest(root, stageX, stageY) ?? root;
  let target = hit;
  let least = Number.POSITIVE_INFINITY;
  for (const { x, y } of CORNERS) {
    const near = isOnStage(root, stageX + x, stageY + y) && hitTest(root, stageX + x, stageY + y);
    if (!near || near === hit) continue;
    const button = whoAnswers(near, hit);
    const distance = button ? distanceWithinFingertip(button, stageX, stageY) : Number.POSITIVE_INFINITY;
    if (distance >= least || (whoAnswers(hit, near) && !fillsScreen(hit))) continue;
    least = distance;
    target = near;
  }
  return target;
}

/** Whether the point is on the stage. Outside of it, objects can be found that are covered by a window on the stage. */
function isOnStage({ stage }: DisplayObject, x: number, y: number): boolean {
  return stage !== null && x >= 0 && y >= 0 && x < stage.width && y < stage.height;
}

/**
 * Whether an object fills the screen, like a map. If a touch hits such an object next to a small button, the player
 * means the button.
 */
function fillsScreen({ stage, width, height }: DisplayObject): boolean {
  return stage !== null && width >= stage.width && height >= stage.height;
}

/**
 * The object itself or its nearest parent that can be tapped. Parents that also contain `other` don't count, so a row
 * doesn't compete with its own buttons.
 */
function whoAnswers(object: DisplayObject, other: DisplayObject): DisplayObject | null {
  for (let at: DisplayObject | null = object; at && !at.contains(other); at = at.parent) {
    if (ANSWERED.some((type) => at.hasEventListener(type))) return at;
  }
  return null;
}

/**
 * The distance from a button's edge to the point. It is infinite if the point is outside of the button even when the
 * button is made as large as a fingertip. A button that is large enough takes no touches beside it. So if a list hides
 * half of a tab, only the visible half can be tapped.
 */
function distanceWithinFingertip(button: DisplayObject, stageX: number, stageY: number): number {
  const { width, height } = button;
  const middle = button.toGlobal({ x: width / 2, y: height / 2 });
  const corner = button.toGlobal({ x: width, y: height });
  const [halfWidth, halfHeight] = [Math.abs(corner.x - middle.x), Math.abs(corner.y - middle.y)];
  const half = FINGERTIP / 2;
  const [x, y] = [Math.abs(stageX - middle.x), Math.abs(stageY - middle.y)];
  const isWithin =
    Math.min(halfWidth, halfHeight) < half && x < Math.max(halfWidth, half) && y < Math.max(halfHeight, half);
  return isWithin ? Math.hypot(Math.max(0, x - halfWidth), Math.max(0, y - halfHeight)) : Number.POSITIVE_INFINITY;
}
