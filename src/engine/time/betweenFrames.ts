import { reportFault } from '../base/fault';
import { single } from '../base/single';

type Work = () => void;

class Waiting {
  asked = new Set<Work>();
  /** The work that was requested before the last frame was drawn. */
  due = new Set<Work>();
}

/**
 * Runs a function after this frame has been drawn, or at the latest when the next frame begins. Use this for work that
 * must not delay a frame. If the same function is requested several times, it runs once. If it requests itself again,
 * it runs again after the next frame.
 */
export function betweenFrames(work: Work): void {
  single(Waiting).asked.add(work);
}

/** The engine calls this at the end of a frame. Returns whether there is work to do before the next one. */
export function endFrame(): boolean {
  const waiting = single(Waiting);
  [waiting.due, waiting.asked] = [waiting.asked, waiting.due];
  return waiting.due.size > 0;
}

/**
 * Does the waiting work. After the time `end`, no further work is started. Just before the next frame, the engine calls
 * this without an end.
 */
export function workBetweenFrames(end = Number.POSITIVE_INFINITY): void {
  const { due } = single(Waiting);
  for (const work of due) {
    if (performance.now() > end) return;
    due.delete(work);
    try {
      work();
    } catch (error) {
      reportFault(error, 'work between frames');
    }
  }
}
