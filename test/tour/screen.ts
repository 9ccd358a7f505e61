// Finds what a player can see and tap. This works in a page and in Node.
import { clipContains, isObject } from '#engine/display/Clip';
import type { DisplayObject, Point } from '#engine/display/DisplayObject';
import { arrangeAll } from '#engine/display/layoutPass';
import { Engine } from '#engine/Engine';
import { TextField } from '#engine/text/TextField';
import type { Place } from './Visit';

/** All that is shown at or below an object, in the order in which it is drawn. */
export function shown(root: DisplayObject = Engine.getInstance().stage): DisplayObject[] {
  const found: DisplayObject[] = [];
  const look = (object: DisplayObject) => {
    if (!object.visible || object.alpha === 0) return;
    found.push(object);
    object.children.forEach(look);
  };
  look(root);
  return found;
}

export function fields(root?: DisplayObject): TextField[] {
  return shown(root).filter((object): object is TextField => object instanceof TextField && object.text !== '');
}

export function texts(): string[] {
  return fields().map(({ text }) => text);
}

export function middleOf(object: DisplayObject): Point {
  return object.toGlobal({ x: object.width / 2, y: object.height / 2 });
}

/**
 * Where a finger can reach the place now. An object with exactly this text or id is preferred to one whose text only
 * contains it. Of several, the topmost one counts.
 */
export function pointOf(place: Place): Point | null {
  const [, x, y] = /^(\d+),(-?\d+)$/.exec(place) ?? [];
  if (x) return { x: Number(x), y: Number(y) + (y.startsWith('-') ? Engine.getInstance().stage.stageHeight : 0) };
  const object = objectAt(place);
  return object && middleOf(object);
}

export function objectAt(place: Place): DisplayObject | null {
  arrangeAll();
  const all = shown();
  const [, part = place, number] = /^(\w+)#(\d+)$/.exec(place) ?? [];
  // A part of a skin is a member of its view, however deep below the view it lies.
  const parts = new Set<unknown>(all.map((object) => Reflect.get(object, part)));
  if (number) return all.filter((object) => parts.has(object) && isReached(object, all))[Number(number) - 1] ?? null;
  const textOf = (object: DisplayObject) => (object instanceof TextField ? object.text : '');
  return (
    all.findLast((object) => (parts.has(object) || textOf(object) === place) && isReached(object, all)) ??
    all.findLast((object) => textOf(object).includes(place) && isReached(object, all)) ??
    null
  );
}

/** Whether the point of the object is on the stage, and not scrolled or masked away. */
export function isInSight(object: DisplayObject, point: Point): boolean {
  const { stageWidth, stageHeight } = Engine.getInstance().stage;
  if (!(point.x >= 0 && point.y >= 0 && point.x < stageWidth && point.y < stageHeight)) return false;
  for (let at: DisplayObject | null = object; at; at = at.parent) {
    const { mask } = at;
    if (!mask || isObject(mask)) continue;
    const { x, y } = at.toLocal(point);
    if (!clipContains(mask, x, y)) return false;
  }
  return true;
}

/** A scene's camera takes its touches and passes them on. */
export function isCamera(object: DisplayObject): boolean {
  return 'setDragRectSize' in object;
}

export function isReached(object: DisplayObject, all: readonly DisplayObject[]): boolean {
  const point = middleOf(object);
  if (!isInSight(object, point)) return false;
  const { touch, stage } = Engine.getInstance();
  const target = touch.findTarget(point.x, point.y);
  // A picture often takes the touches for the text on it. So a touch on the picture reaches the text too.
  const isBelow = all.indexOf(target) < all.indexOf(object);
  return target !== stage && (object.contains(target) || isBelow || isCamera(target));
}
