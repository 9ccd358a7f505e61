import { asPixi } from '../display/asDisplay';
import type { DisplayObject } from '../display/DisplayObject';
import { lacksPictures } from '../res/lacksPictures';
import { ResourceManager } from '../res/ResourceManager';
import { EngineImage } from './EngineImage';

/** Whether pictures that the object would show are still on their way. They come before all others then. */
export function awaitPictures(object: DisplayObject): boolean {
  const isLoading = hurryPictures(object);
  return lacksPictures(object) || isLoading;
}

function hurryPictures(object: DisplayObject): boolean {
  if (!object.visible) return false;
  const name = object instanceof EngineImage ? object.awaited : '';
  if (name) ResourceManager.getInstance().hurry(name);
  let isWaiting = name !== '';
  for (const child of object.children) isWaiting = hurryPictures(child) || isWaiting;
  return isWaiting;
}

/** Leaves an object out of the frames. Unlike one that isn't visible, it goes on with all else. */
export function setDrawn(object: DisplayObject, isDrawn: boolean): void {
  asPixi(object).renderable = isDrawn;
}
