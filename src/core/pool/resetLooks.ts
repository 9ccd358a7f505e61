import type { DisplayObject } from '#engine/display/DisplayObject';
import { stopTweens } from '#engine/time/tween';

/** Resets the looks of an object and its reaction to touches. Call this before you give it back to a pool. */
export function resetLooks(object: DisplayObject): void {
  stopTweens(object);
  object.position.set(0);
  object.scale.set(1);
  object.pivot.set(0);
  object.skew.set(0);
  object.rotation = 0;
  object.alpha = 1;
  object.tint = 0xffffff;
  object.blendMode = 'inherit';
  object.visible = true;
  object.mask = null;
  if (object.filters) object.filters = null;
  if (object.anchors) object.anchors = null;
  object.touchEnabled = false;
  object.touchChildren = true;
}
