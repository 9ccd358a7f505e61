import type { DisplayObject } from '../display/DisplayObject';
import { EngineTouchEvent } from './EngineTouchEvent';
import { hitTest } from './hitTest';

/** Who hears one of these is there for a finger. */
const ANSWERED = [EngineTouchEvent.TOUCH_TAP, EngineTouchEvent.TOUCH_BEGIN];
/** What a fingertip covers, in pixels of the stage. */
export const FINGERTIP = 56;
/**
 * A finger feels at the corners of a square. One of this size misses nothing that is as large as itself, and reaches as
 * far as that has to grow to be as large as a fingertip.
 */
const SQUARE = FINGERTIP / 2;
const CORNERS = [
  [-1, -1],
  [1, -1],
  [-1, 1],
  [1, 1],
].map(([x, y]) => ({ x: (x * SQUARE) / 2, y: (y * SQUARE) / 2 }));

/**
 * What a finger there is meant for. Where nothing at the point itself answers, the nearest small thing that does gets the
 * touch, as if it were as large as a fingertip. Each corner takes a search of the screen, so this is for a finger that
 * comes or goes, and not for each of its moves.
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

/** Beyond the stage's edges nothing covers what reaches there from below a window. */
function isOnStage({ stage }: DisplayObject, x: number, y: number): boolean {
  return stage !== null && x >= 0 && y >= 0 && x < stage.width && y < stage.height;
}

/** Of a map there is enough elsewhere: who comes down beside a button means the button. */
function fillsScreen({ stage, width, height }: DisplayObject): boolean {
  return stage !== null && width >= stage.width && height >= stage.height;
}

/** The object, or the nearest that holds it but not the other: a row doesn't compete with its own buttons. */
function whoAnswers(object: DisplayObject, other: DisplayObject): DisplayObject | null {
  for (let at: DisplayObject | null = object; at && !at.contains(other); at = at.parent) {
    if (ANSWERED.some((type) => at.hasEventListener(type))) return at;
  }
  return null;
}

/**
 * From the button's edge to the point; infinite when a button as large as a fingertip wouldn't reach there. What is
 * large enough gains nothing: of a tab that its list has half cut off, only the rest is there to be tapped.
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
