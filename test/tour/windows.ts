// The window that the player looks at, and his ways out of it.
import { LayerManager } from '#core/app/LayerManager';
import type { DisplayObject, Point } from '#engine/display/DisplayObject';
import { Engine } from '#engine/Engine';
import { AlertBase } from '#ui/alert/AlertBase';
import { SimpleButton } from '#ui/button/SimpleButton';
import { PopPanel } from '#ui/window/PopPanel';
import { pointOf, shown } from './screen';

/** The gentlest first: a yes may spend something. */
const WAYS_OUT = [
  'gBtnClose',
  'gBtnClose1',
  'gBtnClose2',
  'gCloseArea',
  'gBtnBack',
  '取消',
  '关闭',
  '返回',
  '点击任意处继续',
  '确定',
];

/** Null in a scene with nothing open. */
export function topWindow(): DisplayObject | null {
  const { popLayer, subPopLayer, gmLayer } = LayerManager;
  const layers: unknown[] = [popLayer, subPopLayer, gmLayer];
  const isWindow = (object: DisplayObject) =>
    object instanceof PopPanel ||
    object instanceof AlertBase ||
    (layers.includes(object.parent) && object.children.length > 0 && !(object instanceof SimpleButton));
  return shown().findLast(isWindow) ?? null;
}

/** Where a player would tap to get out, ending with beside the window and on it. */
export function waysOut(): Point[] {
  const { stageWidth, stageHeight } = Engine.getInstance().stage;
  const buttons = WAYS_OUT.flatMap((place) => pointOf(place) ?? []);
  return [...buttons, { x: 3, y: stageHeight / 2 }, { x: stageWidth / 2, y: stageHeight / 2 }];
}

/** The names of the object's class and of those that it extends. */
export function classesOf(object: object): string[] {
  const base: object | null = Object.getPrototypeOf(object);
  return base ? [base.constructor.name.replace(/\$\d+$/, ''), ...classesOf(base)].filter(Boolean) : [];
}
