// The window that the player looks at, and his ways out of it.
import { LayerManager } from '#core/app/LayerManager';
import { asPixi } from '#engine/display/asDisplay';
import type { DisplayObject, Point } from '#engine/display/DisplayObject';
import { Engine, FRAME_TIME } from '#engine/Engine';
import { AlertBase } from '#ui/alert/AlertBase';
import { SimpleButton } from '#ui/button/SimpleButton';
import { PopPanel } from '#ui/window/PopPanel';
import { pointOf, shown } from './screen';
import { type Run, tap } from './touches';

/** Milliseconds after which a window has opened or closed. */
const SETTLING = 400;
/** There are never this many windows above each other. If there seem to be, each one opens another when it closes. */
const DEEPEST = 12;

/** The buttons that close a window. The safest come first, since a "yes" may cost something. */
const WAYS_OUT = [
  'gBtnClose',
  'gBtnClose1',
  'gBtnClose2',
  'gCloseArea',
  'gBtnBack',
  'gBtnNo',
  '取消',
  '关闭',
  '返回',
  '点击任意处继续',
  '确定',
  '收下',
  'gBtnGet',
];

export const isWindow = (object: DisplayObject): boolean => object instanceof PopPanel || object instanceof AlertBase;

/** The topmost window. Null if only the scene is visible. */
export function topWindow(): DisplayObject | null {
  const { popLayer, subPopLayer, gmLayer } = LayerManager;
  const layers: unknown[] = [popLayer, subPopLayer, gmLayer];
  const isOnTop = (object: DisplayObject) =>
    isWindow(object) ||
    (layers.includes(object.parent) && object.children.length > 0 && !(object instanceof SimpleButton));
  return shown().findLast(isOnTop) ?? null;
}

/** The points that a player would tap to close the window. The last two are beside it and in its middle. */
function waysOut(): Point[] {
  const { stageWidth, stageHeight } = Engine.getInstance().stage;
  const buttons = WAYS_OUT.flatMap((place) => pointOf(place) ?? []);
  return [...buttons, { x: 3, y: stageHeight / 2 }, { x: stageWidth / 2, y: stageHeight / 2 }];
}

/** Closes all windows, one after the other. Returns false if one of them can't be closed. */
export async function leaveWindows(run: Run): Promise<boolean> {
  for (let depth = 0; topWindow() && depth < DEEPEST; depth++) if (!(await leaveWindow(run))) break;
  return !topWindow();
}

async function leaveWindow(run: Run): Promise<boolean> {
  const window = topWindow();
  // While a window's pictures are being loaded, the player doesn't see it, and his taps may reach what lies below it.
  while (window?.stage && !asPixi(window).renderable) await run(FRAME_TIME);
  // Some windows don't listen before their animation is over.
  for (const patience of [0, 5 * SETTLING]) {
    await run(patience);
    for (const point of topWindow() === window ? waysOut() : []) {
      await tap(point, run);
      await run(SETTLING);
      if (topWindow() !== window) return true;
    }
  }
  return topWindow() !== window;
}

/** The names of the object's class and of those that it extends. */
export function classesOf(object: object): string[] {
  const base: object | null = Object.getPrototypeOf(object);
  return base ? [base.constructor.name.replace(/\$\d+$/, ''), ...classesOf(base)].filter(Boolean) : [];
}
