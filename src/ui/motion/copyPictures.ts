import { Container } from '#engine/display/Container';
import type { DisplayObject } from '#engine/display/DisplayObject';
import { Sprite } from '#engine/display/Sprite';

/** Copies the pictures of an object, without its texts. The copy can fly across the screen while the object stays. */
export function copyPictures(original: DisplayObject): DisplayObject {
  const copy = original instanceof Sprite ? copySprite(original) : new Container();
  for (const child of original.children) {
    if (!child.visible) continue;
    const part = copy.addChild(copyPictures(child));
    part.position.copyFrom(child.position);
    part.pivot.copyFrom(child.pivot);
    part.scale.copyFrom(child.scale);
    part.rotation = child.rotation;
  }
  return copy;
}

function copySprite(original: Sprite): Sprite {
  const copy = new Sprite(original.texture);
  copy.scale9Grid = original.scale9Grid;
  copy.width = original.width;
  copy.height = original.height;
  copy.tint = original.tint;
  copy.alpha = original.alpha;
  return copy;
}
