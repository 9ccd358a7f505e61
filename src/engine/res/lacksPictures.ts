import type { TextureSource } from 'pixi.js';
import type { DisplayObject } from '../display/DisplayObject';
import { PackedSource } from './PackedSource';
import { picturesOf } from './picturesOf';
import { Uploads } from './Uploads';

/**
 * Whether some visible pictures of the object aren't on the graphics card. This also starts to send them there. The
 * pictures of hidden parts are sent after them, but don't count for the result.
 */
export function lacksPictures(object: DisplayObject): boolean {
  const isLacking = sendMissing(picturesOf(object, isDrawn));
  sendMissing(picturesOf(object));
  return isLacking;
}

/**
 * Sends the visible pictures of an object to the graphics card that will soon come onto the stage. They are sent one
 * after the other, so that the pictures of what is shown now don't have to wait for all of them.
 */
export async function bringPictures(object: DisplayObject): Promise<void> {
  for (const picture of picturesOf(object, isDrawn)) {
    if (picture instanceof PackedSource) await Uploads.getInstance().bring(picture);
  }
}

function isDrawn(part: DisplayObject): boolean {
  return part.visible && !!(part as { renderable?: boolean }).renderable;
}

/** Returns whether any was missing. */
function sendMissing(pictures: ReadonlySet<TextureSource>): boolean {
  const uploads = Uploads.getInstance();
  return [...pictures].filter((picture) => !uploads.has(picture)).length > 0;
}
