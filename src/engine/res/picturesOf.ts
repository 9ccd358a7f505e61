import type { Texture, TextureSource } from 'pixi.js';
import type { DisplayObject } from '../display/DisplayObject';

/** The sources of all pictures of an object and its children. `isWanted` can leave out a child with all that is in it. */
export function picturesOf(
  object: DisplayObject,
  isWanted: (part: DisplayObject) => boolean = () => true,
  found = new Set<TextureSource>(),
): Set<TextureSource> {
  const { texture } = object as { texture?: Texture };
  if (texture) found.add(texture.source);
  for (const child of object.children) if (isWanted(child)) picturesOf(child, isWanted, found);
  return found;
}
