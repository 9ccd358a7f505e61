// Plays the steps of a visit, in a page as well as in Node.
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { LumEvent } from '#core/bus/LumEvent';
import type { Point } from '#engine/display/DisplayObject';
import { Engine, FRAME_TIME } from '#engine/Engine';
import { TextInput } from '#engine/text/TextInput';
import type { PopPanel } from '#ui/window/PopPanel';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { objectAt, pointOf, shown, texts } from './screen';
import type { Place, Step } from './Visit';

/** Lets the client run for so many milliseconds of its own time, with all that it waits for. */
export type Run = (milliseconds: number) => Promise<void>;

/** Milliseconds in which a window has come or gone. */
const SETTLING = 300;
const PATIENCE = 10_000;
const DRAG_FRAMES = 6;

export async function playStep(step: Step, run: Run): Promise<void> {
  if (typeof step === 'string') {
    if (step.startsWith('@')) send(step.slice(1));
    else await tap(await reach(step, run), run);
  } else if ('wait' in step) return run(step.wait);
  else if ('until' in step) {
    await waitFor(step.until, () => texts().some((text) => text.includes(step.until)), run, step.within);
  } else if ('drag' in step) await drag(await reach(step.drag[0], run), await reach(step.drag[1], run), run);
  else if ('type' in step) type(step.type, step.into);
  else open(step.open, step.with);
  await run(SETTLING);
}

export async function tap({ x, y }: Point, run: Run): Promise<void> {
  const { touch } = Engine.getInstance();
  touch.touchBegin(x, y, 1);
  await run(FRAME_TIME);
  touch.touchEnd(x, y, 1);
}

export async function drag(from: Point, to: Point, run: Run): Promise<void> {
  const { touch } = Engine.getInstance();
  touch.touchBegin(from.x, from.y, 1);
  for (let frame = 1; frame <= DRAG_FRAMES; frame++) {
    await run(FRAME_TIME);
    const part = frame / DRAG_FRAMES;
    touch.touchMove(from.x + (to.x - from.x) * part, from.y + (to.y - from.y) * part, 1);
  }
  touch.touchEnd(to.x, to.y, 1);
}

/** Waits until the place has come to rest: menus pop up, and cameras glide. */
function reach(place: Place, run: Run): Promise<Point> {
  let last: Point | null = null;
  const resting = () => {
    const before = last;
    last = pointOf(place);
    return before && last && Math.hypot(last.x - before.x, last.y - before.y) < 1 && last;
  };
  return waitFor(place, resting, run);
}

async function waitFor<T>(what: string, find: () => T | false | null, run: Run, patience = PATIENCE): Promise<T> {
  for (let waited = 0; waited <= patience; waited += FRAME_TIME) {
    const found = find();
    if (found) return found;
    await run(FRAME_TIME);
  }
  throw new Error(`"${what}" never came within reach; on the screen: ${texts().join(' | ')}`);
}

function send(what: string): void {
  const [event, data] = what.split(/=(.*)/);
  const bus = GameDispatcher.getInstance();
  if (!bus.hasEventListener(event)) throw new Error(`nobody listens to ${event}`);
  // A visit is data, which the compiler can't hold against what the event carries.
  bus.dispatchEvent(Reflect.construct(LumEvent, [event, data && JSON.parse(data)]));
}

function type(text: string, into?: Place): void {
  const root = into ? objectAt(into) : undefined;
  const field = root === null ? null : shown(root).findLast((object) => object instanceof TextInput);
  if (!field) throw new Error(`there is no field to type "${text}" into`);
  field.type(text);
}

function open(name: string, data: unknown): void {
  const window: PopPanel | null = Reflect.apply(PopPanelManager.creatPanel, null, [name]);
  if (!window) throw new Error(`no feature has registered the window "${name}"`);
  window.open(data);
}
