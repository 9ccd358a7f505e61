/*
 * Swings a display part in an endless loop, or sets it upright and still.
 */
import type { DisplayObject } from '#engine/display/DisplayObject';
import { stopTweens, tween } from '#engine/time/tween';

const SWINGS = [
  { angle: 25, time: 100 },
  { angle: -35, time: 150 },
  { angle: 25, time: 120 },
  { angle: 0, time: 100 },
];
const PAUSE = 500;

/** Lets the part swing while its reward can be claimed. */
export function wobble(part: DisplayObject, isReady: boolean): void {
  // Without this, repeated calls would stack several loops on one part. The angle is reset because
  // a stopped swing can leave the part tilted.
  stopTweens(part);
  part.angle = 0;
  if (!isReady) return;
  const swing = tween(part, { loop: true });
  for (const { angle, time } of SWINGS) swing.to({ angle }, time);
  // One round is 470 of movement and 500 of rest.
  swing.wait(PAUSE);
}
