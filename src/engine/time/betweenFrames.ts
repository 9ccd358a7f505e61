import { reportFault } from '../base/fault';
import { single } from '../base/single';

type Work = () => void;

class Waiting {
  asked = new Set<Work>();
  /** What was asked for before the picture that is on the screen. */
  due = new Set<Work>();
}

/**
 * Has something done that no frame should wait for, once however often it was asked for: as soon as this frame has been
 * drawn, or at the latest when the next one begins. Work that asks for itself goes on after the next frame.
 */
export function betweenFrames(work: Work): void {
  single(Waiting).asked.add(work);
}

/** Called by the engine at the end of a frame; says whether there is anything to do before the next one. */
export function endFrame(): boolean {
  const waiting = single(Waiting);
  [waiting.due, waiting.asked] = [waiting.asked, waiting.due];
  return waiting.due.size > 0;
}

/** Called by the engine between frames, and without an end before the next one. After the end it begins nothing more. */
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
