import type { DisplayObject } from '#engine/display/DisplayObject';

/** Puts a widget where a picture of a skin stands. The picture becomes a part of it and fills it. */
export function takePlaceOf(widget: DisplayObject, picture: DisplayObject): void {
  const { parent, anchors } = picture;
  widget.position.set(picture.x, picture.y);
  parent?.addChildAt(widget, parent.getChildIndex(picture));
  widget.anchors = anchors;
  picture.position.set(0, 0);
  // Whether touches count is for the widget to say from now on.
  picture.touchEnabled = false;
  picture.anchors = { left: 0, right: 0, top: 0, bottom: 0 };
  widget.addChild(picture);
}
