import { reportFault } from '../base/fault';
import type { DisplayObject } from './DisplayObject';

/** Something that arranges its children, once before the next frame however often it was asked to. */
export interface Arranged extends DisplayObject {
  arrange(): void;
}

/** More rounds than this mean that two layouts answer each other for ever. */
const MOST_ROUNDS = 20;

/** So many new display objects are a good part of a frame on a phone: made, filled, laid out and drawn. */
const NEW_OBJECTS_A_FRAME = 120;

const waiting = new Set<Arranged>();
/** Those that have more to bring than the last frame could take. */
const unfinished = new Set<Arranged>();
let room = Number.POSITIVE_INFINITY;
let wasFull = false;

export function requestArrange(object: Arranged): void {
  waiting.add(object);
}

/**
 * Called by the engine just before it draws. Long lists bring their first cells now, and more in the next frames: all
 * the more where a window, with so many objects, has just been made.
 */
export function arrangeFrame(newcomers = 0): void {
  // After a full frame, drawing all that for the first time is enough for the next one. Then lists get on by a line at
  // least, however much else comes in.
  room = wasFull ? 0 : Math.max(1, NEW_OBJECTS_A_FRAME - newcomers);
  arrangeAll();
  wasFull = !wasFull && room <= 0;
  room = Number.POSITIVE_INFINITY;
}

/** Whether what could as well come a frame later should do so: `continueNextFrame` sees to that. */
export function isFrameFull(): boolean {
  return room <= 0;
}

/** Counts an object, with all that it holds, as new in this frame. */
export function countAsNew(object: DisplayObject): void {
  room--;
  for (const child of object.children) countAsNew(child);
}

export function continueNextFrame(object: Arranged): void {
  unfinished.add(object);
}

/** Does something without regard to how long the frame takes, for those who need the outcome now. */
export function atOnce(work: () => void): void {
  const before = room;
  room = Number.POSITIVE_INFINITY;
  try {
    work();
  } finally {
    room = before;
  }
}

/** Places everything now. */
export function arrangeAll(): void {
  for (const object of unfinished) waiting.add(object);
  unfinished.clear();
  for (let round = 0; waiting.size; round++) {
    if (round === MOST_ROUNDS) {
      const names = [...waiting].map((object) => object.constructor.name);
      waiting.clear();
      reportFault(new Error(`these groups never settle: ${names.join(', ')}`), 'layout');
      return;
    }
    // The outer ones give the inner ones their size, so going inwards saves rounds.
    const now = [...waiting].map((object) => ({ object, depth: depthOf(object) }));
    now.sort((a, b) => a.depth - b.depth);
    for (const { object } of now) {
      if (waiting.delete(object) && !object.destroyed) arrange(object);
    }
  }
}

function arrange(object: Arranged): void {
  try {
    object.arrange();
  } catch (error) {
    reportFault(error, 'layout');
  }
}

function depthOf(object: DisplayObject): number {
  let levels = 0;
  for (let at = object.parent; at; at = at.parent) levels++;
  return levels;
}
