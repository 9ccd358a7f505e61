import type { Texture } from 'pixi.js';
import type { DisplayObject } from '../display/DisplayObject';
import { Uploads } from './Uploads';

/**
 * Whether some visible pictures of the object aren't on the graphics card. This also starts to send them there. The
 * pictures of hidden parts are sent too, but don't count for the result.
 */
export function lacksPictures(object: DisplayObject): boolean {
  const { texture } = object as { texture?: Texture };
  let isLacking = !!texture && !Uploads.getInstance().has(texture.source);
  for (const child of object.children) {
    const isDrawn = child.visible && (child as { renderable?: boolean }).renderable;
    if (lacksPictures(child) && isDrawn) isLacking = true;
  }
  return isLacking;
}
