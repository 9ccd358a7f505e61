import { asPixi } from '../display/asDisplay';
import type { DisplayObject } from '../display/DisplayObject';
import { EngineImage } from './EngineImage';

/** Whether a picture that the object would show is still on its way. */
export function lacksPicture(object: DisplayObject): boolean {
  if (!object.visible) return false;
  return (object instanceof EngineImage && object.isComing) || object.children.some(lacksPicture);
}

/** Leaves an object out of the frames. Unlike one that isn't visible, it goes on with all else. */
export function setDrawn(object: DisplayObject, isDrawn: boolean): void {
  asPixi(object).renderable = isDrawn;
}
