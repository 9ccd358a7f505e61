import type { Texture, TextureSource } from 'pixi.js';
import type { DisplayObject } from '../display/DisplayObject';

/** The sources of all pictures of an object and its children. */
export function shownPictures(object: DisplayObject, found = new Set<TextureSource>()): Set<TextureSource> {
  const { texture } = object as { texture?: Texture };
  if (texture) found.add(texture.source);
  for (const child of object.children) shownPictures(child, found);
  return found;
}
