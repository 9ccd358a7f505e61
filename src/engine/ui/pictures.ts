import { asPixi } from '../display/asDisplay';
import type { DisplayObject } from '../display/DisplayObject';
import { lacksPictures } from '../res/lacksPictures';
import { ResourceManager } from '../res/ResourceManager';
import { Clock } from '../time/Clock';
import { EngineImage } from './EngineImage';

/** After this many milliseconds, an object is drawn even if some of its pictures are missing. */
const PATIENCE = 2000;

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

/**
 * Keeps an object from being drawn until its pictures are there. Call this when it comes onto the stage. `begin` is
 * called when it is drawn, for an animation that the player should see from its beginning.
 */
export function drawWhenWhole(object: DisplayObject, begin?: () => void): void {
  const clock = Clock.getInstance();
  const end = clock.now + PATIENCE;
  const look = () => {
    const isDue = !object.stage || clock.now >= end || !awaitPictures(object);
    setDrawn(object, isDue);
    if (!isDue) return;
    clock.removeFrame(look, null);
    if (object.stage) begin?.();
  };
  clock.addFrame(look, null);
  look();
}
