import type { Texture } from 'pixi.js';
import type { DisplayObject } from '../display/DisplayObject';
import { Uploads } from './Uploads';

/**
 * Whether pictures that the object shows aren't on the graphics card. They are brought there then, and so are those of
 * its hidden parts, for which nobody has to wait.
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
