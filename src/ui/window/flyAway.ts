import type { DisplayObject, Point } from '#engine/display/DisplayObject';
import type { Rectangle } from '#engine/display/Rectangle';
import { Sprite } from '#engine/display/Sprite';
import { Engine } from '#engine/Engine';
import { ease } from '#engine/time/ease';
import { tween } from '#engine/time/tween';

const FLIGHT_TIME = 260;
const ARRIVED_SCALE = 0.06;

/**
 * Takes a picture of a view and lets it shrink to a point of the stage. The view itself isn't needed for this, so it
 * can be removed or changed at once.
 */
export function flyAway(view: DisplayObject, part: Rectangle, target: Point): void {
  const { parent } = view;
  const texture = parent && Engine.getInstance().snapshot(view, part);
  if (!texture) return;
  const picture = new Sprite(texture);
  picture.pivot.set(part.width / 2, part.height / 2);
  const from = parent.toLocal({ x: part.x + part.width / 2, y: part.y + part.height / 2 }, view);
  picture.position.set(from.x, from.y);
  parent.addChild(picture);
  const { x, y } = parent.toLocal(target);
  tween(picture)
    .to({ x, y, scaleX: ARRIVED_SCALE, scaleY: ARRIVED_SCALE, alpha: 0.4 }, FLIGHT_TIME, ease.quad.in)
    .call(() => {
      picture.destroy();
      texture.destroy(true);
    });
}
