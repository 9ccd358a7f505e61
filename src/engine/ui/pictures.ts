import { asPixi } from '../display/asDisplay';
import type { DisplayObject } from '../display/DisplayObject';
import { lacksPictures } from '../res/lacksPictures';
import { ResourceManager } from '../res/ResourceManager';
import { EngineImage } from './EngineImage';

/** Whether some pictures of the object are still being loaded. If so, they are loaded before all others. */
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

/** Sets whether an object is drawn. Unlike an object that isn't `visible`, it still gets its layout and its touches. */
export function setDrawn(object: DisplayObject, isDrawn: boolean): void {
  asPixi(object).renderable = isDrawn;
}
