import type { TextureSource } from 'pixi.js';
import type { DisplayObject } from '../display/DisplayObject';
import { PackedSource } from './PackedSource';
import { picturesOf } from './picturesOf';
import { Uploads } from './Uploads';

/** The number of pictures that are sent ahead at once. */
const AT_ONCE = 4;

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
 * Sends the pictures of an object to the graphics card that will soon come onto the stage, first the visible ones. Only a
 * few are sent at once, so that the pictures of what is shown now don't have to wait for all of them.
 */
export async function bringPictures(object: DisplayObject): Promise<void> {
  const all = new Set([...picturesOf(object, isDrawn), ...picturesOf(object)]);
  const left = [...all].filter((picture) => picture instanceof PackedSource);
  const uploads = Uploads.getInstance();
  while (left.length) await Promise.all(left.splice(0, AT_ONCE).map((picture) => uploads.bringAhead(picture)));
}

function isDrawn(part: DisplayObject): boolean {
  return part.visible && !!(part as { renderable?: boolean }).renderable;
}

/** Returns whether a picture was missing. `has` begins to send the missing ones. */
function sendMissing(pictures: ReadonlySet<TextureSource>): boolean {
  const uploads = Uploads.getInstance();
  return [...pictures].filter((picture) => !uploads.has(picture)).length > 0;
}
