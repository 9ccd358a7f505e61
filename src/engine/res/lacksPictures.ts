import type { Texture } from 'pixi.js';
import type { DisplayObject } from '../display/DisplayObject';
import { Uploads } from './Uploads';

/** Whether pictures that the object shows aren't on the graphics card. They are brought there then. */
export function lacksPictures(object: DisplayObject): boolean {
  const { texture } = object as { texture?: Texture };
  let isLacking = !!texture && !Uploads.getInstance().has(texture.source);
  for (const child of object.children) {
    const isDrawn = child.visible && (child as { renderable?: boolean }).renderable;
    if (isDrawn && lacksPictures(child)) isLacking = true;
  }
  return isLacking;
}
