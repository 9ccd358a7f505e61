import type { Texture, TextureSource } from 'pixi.js';
import type { DisplayObject } from '../display/DisplayObject';

/** The files behind all pictures at or below an object. */
export function shownPictures(object: DisplayObject, found = new Set<TextureSource>()): Set<TextureSource> {
  const { texture } = object as { texture?: Texture };
  if (texture) found.add(texture.source);
  for (const child of object.children) shownPictures(child, found);
  return found;
}
