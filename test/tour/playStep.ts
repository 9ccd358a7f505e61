// Plays the steps of a visit, in a page as well as in Node.
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { LumEvent } from '#core/bus/LumEvent';
import type { Point } from '#engine/display/DisplayObject';
import { FRAME_TIME } from '#engine/Engine';
import { TextInput } from '#engine/text/TextInput';
import type { PopPanel } from '#ui/window/PopPanel';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { type Finger, farPoint, isFar, seek } from './farPlaces';
import { objectAt, pointOf, shown, texts } from './screen';
import { drag, type Run, tap } from './touches';
import type { Place, Step } from './Visit';
import { leaveWindows, topWindow } from './windows';

/** Milliseconds after which a window has opened or closed. */
const SETTLING = 300;
const PATIENCE = 10_000;
/** If no window has opened by itself for this many milliseconds, none will. */
const LULL = 3000;
/** Milliseconds that a place has to appear by itself, before the player looks for it in the lists. */
const BEFORE_SEEKING = 1500;
/** Milliseconds for which the finger rests at the end of a drag, so that the list stops with it. */
const HOLD = 150;
/** How often a place is looked for. For example, an icon may appear a moment after its function has opened. */
const TRIES = 8;

/** Whether the step does something that a player can't do: it sends an event, or opens a window by its name. */
export const isShortcut = (step: Step): boolean => (typeof step === 'string' ? step.startsWith('@') : 'open' in step);

export async function playStep(step: Step, run: Run): Promise<void> {
  if (typeof step === 'string') {
    if (step.startsWith('@')) send(step.slice(1));
    else await tapAll(step.split(' > '), run);
  } else if ('wait' in step) return run(step.wait);
  else if ('clear' in step) await clear(run);
  else if ('until' in step) {
    await waitFor(step.until, () => texts().some((text) => text.includes(step.until)), run, step.within);
  } else if ('drag' in step) await drag(await reach(step.drag[0], run), await reach(step.drag[1], run), run);
  else if ('type' in step) type(step.type, step.into);
  else open(step.open, step.with);
  await run(SETTLING);
}

/** Closes the windows that open by themselves. Each comes only when the last has gone. */
async function clear(run: Run): Promise<void> {
  for (let calm = 0; calm < LULL; calm += SETTLING) {
    await run(SETTLING);
    if (topWindow()) calm = (await leaveWindows(run)) ? 0 : LULL;
  }
}

async function tapAll([place, ...others]: Place[], run: Run): Promise<void> {
  await tap(await reach(place, run), run);
  if (!others.length) return;
  await run(SETTLING);
  await tapAll(others, run);
}

/**
 * Waits until the place can be tapped, and looks for it in lists and scenes if necessary. Also waits until it stands
 * still, since menus and cameras move for a while.
 */
async function reach(place: Place, run: Run): Promise<Point> {
  const find = () => (isFar(place) ? farPoint(place) : pointOf(place));
  for (let waited = 0; waited < BEFORE_SEEKING && !find() && !isFar(place); waited += FRAME_TIME) await run(FRAME_TIME);
  const finger: Finger = {
    tap: (point) => tap(point, run),
    draw: (from, to) => drag(from, to, run, HOLD),
    wait: run,
  };
  for (let tries = isFar(place) ? TRIES : 1; tries > 0 && !find(); tries--) {
    await seek(place, finger);
    await run(SETTLING);
  }
  let last: Point | null = null;
  const resting = () => {
    const before = last;
    last = find();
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
  // A visit is plain data, so the compiler can't check it against the event's type.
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
