import { reportFault } from '../base/fault';
import type { DisplayObject } from './DisplayObject';

/**
 * An object that places its children. This happens once before the next frame, even if it was requested several times.
 */
export interface Arranged extends DisplayObject {
  arrange(): void;
}

/** If there are more rounds than this, two layouts keep changing each other. */
const MOST_ROUNDS = 20;

/** To create, fill, place and draw this many new objects takes a phone a large part of a frame. */
const NEW_OBJECTS_A_FRAME = 120;

const waiting = new Set<Arranged>();
/** The lists that couldn't create all their cells in the last frame. */
const unfinished = new Set<Arranged>();
let room = Number.POSITIVE_INFINITY;
let wasFull = false;

export function requestArrange(object: Arranged): void {
  waiting.add(object);
}

/**
 * The engine calls this just before it draws. Long lists create only some of their cells now, and the others in the
 * next frames. `newcomers` is the number of objects that are already new in this frame. The more there are, the fewer
 * cells are created.
 */
export function arrangeFrame(newcomers = 0): void {
  // After a frame with many new objects, the next one has enough to do with drawing them, so lists create no cells. In
  // the frame after that, they create at least one line.
  room = wasFull ? 0 : Math.max(1, NEW_OBJECTS_A_FRAME - newcomers);
  arrangeAll();
  wasFull = !wasFull && room <= 0;
  room = Number.POSITIVE_INFINITY;
}

/** Whether there are enough new objects in this frame. If so, create others later, with `continueNextFrame`. */
export function isFrameFull(): boolean {
  return room <= 0;
}

/** Counts an object and its children as new in this frame. */
export function countAsNew(object: DisplayObject): void {
  room--;
  for (const child of object.children) countAsNew(child);
}

export function continueNextFrame(object: Arranged): void {
  unfinished.add(object);
}

/** Runs a function without the limit for new objects. Use this if the result is needed at once. */
export function atOnce(work: () => void): void {
  const before = room;
  room = Number.POSITIVE_INFINITY;
  try {
    work();
  } finally {
    room = before;
  }
}

/** Runs all layouts that were requested. */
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
    // Parents come before their children, since they may set the children's sizes. This needs fewer rounds.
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
