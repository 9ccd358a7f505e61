import type { DisplayObject } from '#engine/display/DisplayObject';
import { stopTweens } from '#engine/time/tween';

/** Makes an object look and answer to touches as a new one would, before a pool takes it back. */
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
