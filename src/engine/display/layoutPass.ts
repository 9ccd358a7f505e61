import { reportFault } from '../base/fault';
import type { DisplayObject } from './DisplayObject';

/** Something that arranges its children, once before the next frame however often it was asked to. */
export interface Arranged extends DisplayObject {
  arrange(): void;
}

/** More rounds than this mean that two layouts answer each other for ever. */
const MOST_ROUNDS = 20;

const waiting = new Set<Arranged>();

export function requestArrange(object: Arranged): void {
  waiting.add(object);
}

/** Called by the engine just before it draws. */
export function arrangeAll(): void {
  for (let round = 0; waiting.size; round++) {
    if (round === MOST_ROUNDS) {
      const names = [...waiting].map((object) => object.constructor.name);
      waiting.clear();
      reportFault(new Error(`these groups never settle: ${names.join(', ')}`), 'layout');
      return;
    }
    // The outer ones give the inner ones their size, so going inwards saves rounds.
    const now = [...waiting].sort((a, b) => depth(a) - depth(b));
    for (const object of now) {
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

function depth(object: DisplayObject): number {
  let levels = 0;
  for (let at = object.parent; at; at = at.parent) levels++;
  return levels;
}
