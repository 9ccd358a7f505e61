import type { DisplayObject } from '#engine/display/DisplayObject';

/** Puts a widget at the place of a picture in a skin. The picture becomes the widget's background. */
export function takePlaceOf(widget: DisplayObject, picture: DisplayObject): void {
  const { parent, anchors } = picture;
  widget.position.set(picture.x, picture.y);
  parent?.addChildAt(widget, parent.getChildIndex(picture));
  widget.anchors = anchors;
  picture.position.set(0, 0);
  // From now on, only the widget decides whether it takes touches.
  picture.touchEnabled = false;
  picture.anchors = { left: 0, right: 0, top: 0, bottom: 0 };
  widget.addChild(picture);
}
