import { reportFault } from '../base/fault';

type Callback = (...args: never[]) => void;

interface TimeOut {
  readonly handle: number;
  readonly due: number;
  readonly callback: Callback;
  readonly owner: unknown;
  readonly args: readonly unknown[];
}

interface FrameCallback {
  readonly callback: (elapsed: number) => void;
  readonly owner: unknown;
  removed: boolean;
}

/**
 * Time as one part of the client sees it. The engine's own clock follows the frames; others can run beside
 * it at another rate. Whatever waits on a clock waits in the time that the clock really ran.
 */
export class Clock {
  /** How fast this clock runs against the time that it is given. */
  rate = 1;
  private time = 0;
  private lastHandle = 0;
  private timeOuts: TimeOut[] = [];
  private frames: readonly FrameCallback[] = [];

  /** Milliseconds since the clock's start. */
  get now(): number {
    return this.time;
  }

  /** Calls back once; the handle is never 0. */
  setTimeout(callback: Callback, owner: unknown, delay: number, ...args: unknown[]): number {
    const handle = ++this.lastHandle;
    const due = this.time + Math.max(0, delay);
    let at = this.timeOuts.length;
    while (at > 0 && this.timeOuts[at - 1].due > due) at--;
    this.timeOuts.splice(at, 0, { handle, due, callback, owner, args });
    return handle;
  }

  /** An unknown or spent handle is ignored. */
  clearTimeout(handle: number): void {
    const at = this.timeOuts.findIndex((t) => t.handle === handle);
    if (at >= 0) this.timeOuts.splice(at, 1);
  }

  /** Calls back in every frame with the milliseconds since the last one, until removed. */
  addFrame(callback: (elapsed: number) => void, owner?: unknown): void {
    if (this.frames.some((f) => f.callback === callback && f.owner === owner)) return;
    this.frames = [...this.frames, { callback, owner, removed: false }];
  }

  removeFrame(callback: (elapsed: number) => void, owner?: unknown): void {
    const gone = this.frames.find((f) => f.callback === callback && f.owner === owner);
    if (!gone) return;
    gone.removed = true;
    this.frames = this.frames.filter((f) => f !== gone);
  }

  /** Moves the clock on by one frame. */
  advance(elapsed: number): void {
    const step = elapsed * this.rate;
    this.time += step;
    const end = this.time;
    while (this.timeOuts.length && this.timeOuts[0].due <= end) {
      const next = this.timeOuts.shift() as TimeOut;
      guarded(() => next.callback.apply(next.owner, next.args as never[]), 'time-out');
    }
    for (const frame of this.frames) {
      if (!frame.removed) guarded(() => frame.callback.call(frame.owner, step), 'frame callback');
    }
  }
}

function guarded(run: () => void, where: string): void {
  try {
    run();
  } catch (error) {
    reportFault(error, where);
  }
}
