import { reportFault } from '../base/fault';

const waiting = new Set<() => void>();

/**
 * Has something done that no frame should wait for, once however often it was asked for: as soon as this frame has been
 * drawn, or at the latest when the next one begins.
 */
export function betweenFrames(work: () => void): void {
  waiting.add(work);
}

/** Called by the engine. After `end` it begins nothing more. */
export function workBetweenFrames(end = Number.POSITIVE_INFINITY): void {
  for (const work of [...waiting]) {
    if (performance.now() > end) return;
    waiting.delete(work);
    try {
      work();
    } catch (error) {
      reportFault(error, 'work between frames');
    }
  }
}
